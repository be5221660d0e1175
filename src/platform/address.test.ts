import { leadsOutside, withQuery } from './address';

test.each([
  ['https://x.example', true],
  [' tel:+911', true],
  ['javascript:alert(1)', false],
  ['file:///etc/hosts', false],
  ['intent://x#Intent;end', false],
  ['', false],
])('%s may be opened externally: %s', (address, leads) => expect(leadsOutside(address)).toBe(leads));

test.each([
  ['https://x.example', 'https://x.example?a=1%202'],
  ['https://x.example/?b=3#top', 'https://x.example/?b=3&a=1%202#top'],
  ['https://x.example/?', 'https://x.example/?a=1%202'],
])('adds a query parameter to %s', (address, full) => expect(withQuery(address, { a: '1 2' })).toBe(full));
