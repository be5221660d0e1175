import { leadsOutside, mayCarryCredentials, unwrapIntent, withQuery } from './address';
import { buildSettings } from './buildValues';

test.each([
  ['https://x.example', true],
  [' tel:+911', true],
  ['credpay://upi/pay?am=1', true],
  ['in.fampay.app://upi/pay?am=1', true],
  ['javascript:alert(1)', false],
  ['file:///etc/hosts', false],
  ['intent://x#Intent;end', false],
  ['', false],
])('%s may be opened externally: %s', (address, leads) => expect(leadsOutside(address)).toBe(leads));

test.each([
  ['intent://pay?pa=a@b&am=1#Intent;scheme=upi;package=net.one.app;end', 'upi://pay?pa=a@b&am=1', true],
  ['intent:pay#top#Intent;package=com.phonepe.app;S.scheme=x;scheme=phonepe;end', 'phonepe:pay#top', true],
  ['intent://alert(1)#Intent;scheme=javascript;end', 'javascript://alert(1)', false],
  ['intent://x#Intent;package=net.one.app;end', 'intent://x#Intent;package=net.one.app;end', false],
  ['https://x.example/#Intent;scheme=upi;end', 'https://x.example/#Intent;scheme=upi;end', true],
])('%s is %s, which may be opened externally: %s', (wrapped, address, leads) => {
  expect(unwrapIntent(wrapped)).toBe(address);
  expect(leadsOutside(address)).toBe(leads);
});

test.each([
  ['https://x.example', 'https://x.example?a=1%202'],
  ['https://x.example/?b=3#top', 'https://x.example/?b=3&a=1%202#top'],
  ['https://x.example/?', 'https://x.example/?a=1%202'],
])('adds a query parameter to %s', (address, full) => expect(withQuery(address, { a: '1 2' })).toBe(full));

const LOCAL = 'http://127.0.0.1:8787';

test.each([
  ['https://x.example', 'https://api.test', true],
  ['http://x.example', 'http://x.example', false],
  [`${LOCAL}/checkout`, LOCAL, true],
  [`${LOCAL}/checkout`, 'https://api.test', false],
  ['http://127.0.0.1:9000', LOCAL, false],
  [`${LOCAL}@x.example`, LOCAL, false],
  ['http://localhost.x.example', 'http://localhost', false],
])('%s may get the token when the backend is %s: %s', (address, apiUrl, may) => {
  Object.assign(buildSettings, { apiUrl });
  expect(mayCarryCredentials(address)).toBe(may);
});
