import { filterGroup, formatInterests, locationOptions, namesOf, searchLocation } from './filters';

test('interests that differ only in case or spaces share a key, and filter by the first name', () => {
  const options = formatInterests(['Real Estate', ' realestate ', 'Taxes']);
  expect(options.map(({ key }) => key)).toEqual(['realestate', 'realestate', 'taxes']);
  expect(namesOf(['taxes', 'gone', 'realestate'], options)).toEqual(['Taxes', 'Real Estate']);
});

test.each([
  [['Taxes'], [], true],
  [undefined, [], true],
  [undefined, ['Taxes'], false],
  [['Taxes'], ['Crypto', 'Taxes'], true],
  [['Taxes'], ['Crypto'], false],
])('a group with %j filtered by %j passes: %s', (interests, wanted, passes) => {
  expect(filterGroup({ interests }, wanted)).toBe(passes);
});

test.each([
  ['MUM', ['Mumbai, India', 'Navi Mumbai, India']],
  ['canada', ['Toronto, Canada', 'Vancouver, Canada']],
  ['umbai', []],
  ['navi m', []],
  ['pune,', []],
])('the location search %j finds %j', (text, places) => {
  expect(locationOptions.filter((option) => searchLocation(option, text)).map(({ value }) => value)).toEqual(places);
});
