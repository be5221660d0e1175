import { isOnHost } from '@/platform/address';

import { loginUrl, trustedDomain } from './coaching';
import { planOf } from './plan';

test.each([
  [24, undefined],
  [25, '1: 35/8 47/18 54/27 65/37 72/41 79/47 85/53'],
  [70, '46: 80/53 92/63 99/72 110/82 117/86 124/92 130/98'],
  [71, '30: 84/47 92/62 103/74 113/82 122/90 127/98 134/101'],
  [110, '69: 123/86 131/101 142/113 152/121 161/129 166/137 173/140'],
  [111, undefined],
])('the plan for %i', (entry, figures) => {
  const plan = planOf(entry);
  expect(plan && `${plan.stopLoss}: ${plan.rows.map((row) => `${row.value}/${row.slValue}`).join(' ')}`).toBe(figures);
});

test.each([
  [{}, 'https://coach.example/in/s'],
  [{ path: '/plans/1' }, 'https://coach.example/in/s?redirectPath=/plans/1'],
  [{ domain: 'coach.example@other.example' }, undefined],
  [{ domain: 'other.example/?' }, undefined],
  [{ domain: '' }, undefined],
  [{ secret: '' }, undefined],
])('the login URL with %j', (changes, url) => {
  expect(loginUrl({ domain: 'coach.example', segment: 'in', secret: 's', ...changes })).toBe(url);
});

test.each([
  ['https://coach.example/plans', true],
  ['https://App.Coach.example:8443', true],
  ['https://other.example/?from=coach.example', false],
  ['https://mycoach.example', false],
  ['https://coach.example@other.example', false],
  ['https://other.example\\.coach.example', false],
  ['intent://coach.example', false],
])('%s stays in the web view: %s', (url, stays) => expect(isOnHost(url, 'coach.example')).toBe(stays));

test.each([
  ['coach.example', ['coach.example', ''], true],
  ['app.coach.example', [undefined, 'coach.example'], true],
  ['coach.example.other.example', ['coach.example', ''], false],
  ['other.example', [undefined, ''], false],
  ['coach.example:1@other.example', ['coach.example', ''], false],
])('a push for %s, with the known hosts %j, gets the secret: %s', (domain, known, isTrusted) => {
  expect(trustedDomain(domain, known)).toBe(isTrusted ? domain : undefined);
});
