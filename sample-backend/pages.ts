import { CROWD } from './account/crowd';
import type { Call } from './answer';

/** `member()` is whoever the URL's `authToken` belongs to. */
export type Visit = Call & { method: string; url: URL; form: URLSearchParams };

/** A thrown `Refusal` is shown as an error page. */
export type Page = (visit: Visit) => Response;

export const escapeHtml = (text: string) => text.replace(/[&<]/g, (char) => `&#${char.charCodeAt(0)};`);

const documentOf = (title: string, body: string) => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style>
  body { margin: 24px; font: 16px/1.5 system-ui; overflow-wrap: anywhere }
  a, button, input { display: block; width: 100%; margin-top: 16px; padding: 12px; font: inherit; box-sizing: border-box }
  label { display: block; margin-top: 16px }
</style>
<h1>${escapeHtml(title)}</h1>
${body}`;

/** `title` is plain text, `body` is HTML. */
export function htmlPage(title: string, body = '', init?: ResponseInit) {
  const response = new Response(documentOf(title, body), init);
  response.headers.set('Content-Type', 'text/html; charset=utf-8');
  return response;
}

type Offer = { title: string; action: string; receivers: string[]; thanks: string };

/** A page that gets no token, so the visitor picks who receives what it offers. The crowd never signs in. */
export function tokenlessPage({ state, url, method }: Visit, { title, action, receivers, thanks }: Offer) {
  const id = url.searchParams.get('member');
  if (method === 'POST' && id) {
    receivers.push(id);
    return htmlPage('Thank you', `<p>${thanks}</p>`);
  }
  const buttons = state.members
    .filter((member) => !receivers.includes(member.id) && !CROWD.some((other) => other.id === member.id))
    .map(({ id, firstName, phone, email }) => {
      return `<button formaction="?member=${id}">${action} ${escapeHtml(firstName || phone || email)}</button>`;
    });
  return htmlPage(title, `<form method="post">${buttons.join('')}</form>`);
}

type Sale = {
  title: string;
  price: string;
  /** What somebody sees who has paid already, before the button that buys once more. */
  bought?: string;
  questions?: string[];
  complete: (answers: string[]) => void;
};

/** A page of the payment host, whose paths start with /checkout. Its "Pay" button completes the sale for free. */
export const checkoutPage =
  (saleOf: (visit: Visit) => Sale): Page =>
  (visit) => {
    // Refuses visitors who aren't signed in.
    visit.member();
    const { title, price, bought, questions = [], complete } = saleOf(visit);
    const { search, searchParams } = visit.url;
    if (visit.method !== 'POST') {
      if (bought && !searchParams.has('again')) {
        return htmlPage(title, `<p>${escapeHtml(bought)}</p><a href="${escapeHtml(search)}&again=true">Book again</a>`);
      }
      const fields = questions.map((question) => `<label>${escapeHtml(question)}<input name="answer"></label>`);
      return htmlPage(title, `<form method="post">${fields.join('')}<button>Pay ${price}</button></form>`);
    }
    complete(visit.form.getAll('answer'));
    // Prices in other currencies count as nothing.
    const amount = parseFloat(price.replace(/[₹,]/g, '')) || 0;
    visit.state.sales.push({ memberId: visit.member().id, amount, at: Date.now() });
    return htmlPage('Thank you', '<p>You are in. Close this page and go back to the app.</p>');
  };
