import { callingCodeOf, readNumber, sendsByItself } from './phoneNumber';

test.each([
  ['98765-43210', '91', '91', '9876543210', true],
  ['987654321', '91', '91', '987654321', false],
  ['+91 98765 43210', undefined, '91', '9876543210', true],
  ['55+91 98765 43210', '1', '91', '9876543210', true],
  ['+1 (202) 555-0143', '91', '1', '2025550143', false],
  ['+९१ ९८७६५ ४३२१०', '1', '91', '9876543210', true],
  ['+44 (0)20 7946 0958', '91', '44', '2079460958', false],
  ['+971 50 123 4567', '91', '971', '501234567', false],
  ['13812345678', '86', '86', '13812345678', false],
  ['09876543210', '91', '91', '9876543210', true],
  ['+91 (0)98765 43210', '1', '91', '9876543210', true],
  ['+91-098765-43210', undefined, '91', '9876543210', true],
  ['0', '91', '91', '', false],
  ['06 1234 5678', '39', '39', '0612345678', false],
  ['+39 06 1234 5678', '91', '39', '0612345678', false],
  ['020 7946 0958', '44', '44', '02079460958', false],
  ['+', '91', '91', '', false],
  ['9876543210', undefined, undefined, '9876543210', false],
])('"%s" typed under %s reads as %s %s; sends by itself: %s', (typed, before, callingCode, number, sends) => {
  const read = readNumber(typed, before);
  expect([read, sendsByItself(read)]).toEqual([{ callingCode, number }, sends]);
});

test('an unknown or missing region has no calling code', () => {
  expect(['DE', '419', null].map(callingCodeOf)).toEqual(['49', undefined, undefined]);
});
