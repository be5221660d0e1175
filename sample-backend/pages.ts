import type { Call } from './answer';

/** `member()` is whoever the URL's `authToken` belongs to. */
export type Visit = Call & { method: string; url: URL };

/** A thrown `Refusal` is shown as an error page. */
export type Page = (visit: Visit) => Response;

export const escapeHtml = (text: string) => text.replace(/[&<]/g, (char) => `&#${char.charCodeAt(0)};`);

const documentOf = (title: string, body: string) => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style>
  body { margin: 24px; font: 16px/1.5 system-ui; overflow-wrap: anywhere }
  a, button { display: block; width: 100%; margin-top: 16px; padding: 12px; font: inherit; box-sizing: border-box }
</style>
<h1>${escapeHtml(title)}</h1>
${body}`;

/** `title` is plain text, `body` is HTML. */
export function htmlPage(title: string, body = '', init?: ResponseInit) {
  const response = new Response(documentOf(title, body), init);
  response.headers.set('Content-Type', 'text/html; charset=utf-8');
  return response;
}

/** `bought` is what somebody sees who has paid already, before the button that buys once more. */
type Sale = { title: string; price: string; bought?: string; complete: () => void };

/** A page of the payment host, whose paths start with /checkout. Its "Pay" button completes the sale for free. */
export const checkoutPage =
  (saleOf: (visit: Visit) => Sale): Page =>
  (visit) => {
    // Refuses visitors who aren't signed in.
    visit.member();
    const { title, price, bought, complete } = saleOf(visit);
    const { search, searchParams } = visit.url;
    if (visit.method !== 'POST') {
      if (bought && !searchParams.has('again')) {
        return htmlPage(title, `<p>${escapeHtml(bought)}</p><a href="${escapeHtml(search)}&again=true">Book again</a>`);
      }
      return htmlPage(title, `<form method="post"><button>Pay ${price}</button></form>`);
    }
    complete();
    visit.state.payers.push(visit.member().id);
    return htmlPage('Thank you', '<p>You are in. Close this page and go back to the app.</p>');
  };
