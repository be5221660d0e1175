import { codeProblem, detailsProblem, splitNumber } from './collaborators';

test.each([
  ['+919876543210', '91', '9876543210'],
  ['+442079460000', '44', '2079460000'],
  ['9876543210', undefined, '9876543210'],
  [null, undefined, ''],
])('splits %s', (stored, callingCode, number) => expect(splitNumber(stored)).toEqual({ callingCode, number }));

test.each([
  [detailsProblem(' ', undefined, ''), 'Please enter name'],
  [detailsProblem('Asha', undefined, ''), 'Please select country code'],
  [detailsProblem('Asha', '91', ' '), 'Please enter phone number'],
  [codeProblem('', '123456'), 'Phone number not present'],
  [codeProblem('+91', '1234567'), 'Please enter correct OTP'],
  [codeProblem('+91', '      '), 'Please enter correct OTP'],
])('check %# names the first problem', (problem, message) => expect(problem).toBe(message));
