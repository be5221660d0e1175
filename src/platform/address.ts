import { buildSettings } from './buildValues';
import { pageOrigin } from './pageOrigin';

/** Appends query parameters to a URL, keeping existing ones. Undefined values become empty strings. */
export function withQuery(address: string, values: Record<string, string | undefined>) {
  const [page = '', ...fragment] = address.split('#');
  const query = Object.entries(values).map(
    ([key, value = '']) => `${encodeURIComponent(key)}=${encodeURIComponent(value)}`,
  );
  const joined = !query.length || /[?&]$/.test(page) ? '' : page.includes('?') ? '&' : '?';
  return [`${page}${joined}${query.join('&')}`, ...fragment].join('#');
}

const APPS =
  'tel|mailto|sms|whatsapp|tg|instagram|twitter|fb|linkedin|youtube|zoomus|itms-apps|market' +
  // On Android, checkout pages open any payment app with "upi", on iPhones each app by its own scheme.
  '|upi|amazonpay|bhim|bobupi|credpay|curieapp|freecharge|gpay|in\\.fampay\\.app|indusmobile|jupiter|kiwi|kotakbank|lxme' +
  '|mobikwik|myairtel|myjio|navi|navipay|omnicard|paytm|paytmmp|payzapp|phonepe|popclubapp|postpe|ppe|sbiyono|scapia' +
  '|shriramone|slice-upi|snapmint|super|tez|whatsapp-consumer';

const OUTSIDE = new RegExp(`^(https?|${APPS}):`, 'i');

/** Allows only web, phone, email and well-known app URLs; other schemes could run untrusted code. */
export const leadsOutside = (address: string) => OUTSIDE.test(address.trim());

/** On Android, web pages wrap the URLs of apps: intent://pay#Intent;scheme=upi;end is upi://pay. */
export function unwrapIntent(address: string) {
  const [, rest = '', scheme] = /^intent:(.*)#Intent;(?:.*;)?scheme=([^;]+);/i.exec(address) ?? [];
  return scheme ? `${scheme}:${rest}` : address;
}

export const isWebAddress = (address: string) => /^https?:\/\//i.test(address);

/** The host name in a web address or a build setting, without its port. A user part gives none. */
const hostNameIn = (text: string) =>
  /^(?:https?:\/\/)?([a-z\d-]+(?:\.[a-z\d-]+)*)(?::\d+)?(?=[/?#]|$)/i.exec(text.trim())?.[1]?.toLowerCase();

/** True for pages on the host or its subdomains, on any port. `host` may also be a full URL. */
export function isOnHost(address: string, host = '') {
  const [name, expected] = [hostNameIn(address), hostNameIn(host)];
  return !!name && !!expected && `.${name}`.endsWith(`.${expected}`);
}

/** True on the hosts that the build's settings name as its own. */
export function isOwnPage(address: string) {
  const { apiUrl, linkHost, webUrl, offeringHost, paymentHost, eventHost } = buildSettings;
  const { communityPagesUrl, moneyPageUrl, trustedDomains } = buildSettings;
  const services = [apiUrl || pageOrigin, linkHost, webUrl, offeringHost, paymentHost, eventHost];
  return [...services, communityPagesUrl, moneyPageUrl, ...trustedDomains.split(',')].some((host) =>
    isOnHost(address, host),
  );
}

const loopbackOrigin = (address = '') => /^http:\/\/(127\.0\.0\.1|localhost)(:\d+)?(?=[/?#]|$)/i.exec(address)?.[0];

/** Tokens and secrets go over https only. The one exception is the build's own backend, if it runs on this device. */
export function mayCarryCredentials(address: string) {
  if (/^https:\/\//i.test(address)) return true;
  const backend = loopbackOrigin(buildSettings.apiUrl || pageOrigin);
  return !!backend && loopbackOrigin(address) === backend;
}

/** True for a URL with the session or the partners' secret in its query. */
export const carriesCredentials = (address: string) => /[?&](authToken|scrt_tkn)=/.test(address);
