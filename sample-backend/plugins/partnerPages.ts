import { htmlPage, type Page } from '../pages';

const OWN_URL = `
<p>This page was opened as</p>
<output></output>
<script>document.querySelector('output').textContent = location.href</script>`;

const page =
  (title: string, body: string, headers?: Record<string, string>): Page =>
  () =>
    htmlPage(title, body + OWN_URL, { headers });

const PRICES = [
  ['Bitcoin', '₹58,12,400', '+1.2%'],
  ['Ethereum', '₹2,04,150', '+0.4%'],
  ['Solana', '₹12,380', '−2.1%'],
  ['Litecoin', '₹7,905', '−0.3%'],
  ['Dogecoin', '₹14.20', '+3.6%'],
];

const priceRows = PRICES.map(
  ([coin, price, change]) =>
    `<tr><td style="padding:12px 0">${coin}</td><td align="right">${price}</td><td align="right">${change}</td></tr>`,
);

const close = "(window.ReactNativeWebView ?? parent).postMessage('Close')";

/** Fake versions of the partners' websites. */
export const partnerPages = {
  '/pages/address': page(
    "A partner's page",
    `<p>This page stands in for the site of a partner.</p>
       <a href="/pages/next">Next page</a>
       <a href="mailto:partner@example.com">Write to us</a>
       <button onclick="${close}">Close</button>`,
  ),
  '/pages/prices': () =>
    htmlPage('Coin prices', `<p>Invented, like all numbers here.</p><table width="100%">${priceRows.join('')}</table>`),
  '/pages/next': page('The next page', '<a href="/pages/address">Back to the first</a>'),
  '/pages/home-loans': page(
    'Compare home loans',
    '<ul><li>Bank A: 8.4% for 20 years</li><li>Bank B: 8.6%, no fee</li><li>Bank C: 8.9%, fixed for five years</li></ul>',
  ),
  '/pages/unframed': page('By itself', '<p>This page is never shown within another.</p>', {
    'X-Frame-Options': 'DENY',
  }),
};
