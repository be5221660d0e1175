import type { ServerResponse } from 'node:http';

export const plainPage = (title: string, body: string) => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body { margin: 24px; font: 16px/1.5 system-ui; overflow-wrap: anywhere }
  a, button { display: block; width: 100%; margin-top: 16px; padding: 12px; font: inherit; box-sizing: border-box }
</style>
<h1>${title}</h1>
${body}`;

const page = (title: string, body: string) => `${plainPage(title, body)}
<p>This page was opened as</p>
<output></output>
<script>document.querySelector('output').textContent = location.href</script>`;

const close = "(window.ReactNativeWebView ?? parent).postMessage('Close')";

const pages: Partial<Record<string, { body: string; headers?: Record<string, string> }>> = {
  '/pages/address': {
    body: page(
      "A partner's page",
      `<a href="/pages/next">Next page</a>
       <a href="mailto:partner@example.com">Write to us</a>
       <button onclick="${close}">Close</button>`,
    ),
  },
  '/pages/next': { body: page('The next page', '<a href="/pages/address">Back to the first</a>') },
  '/pages/unframed': {
    body: page('By itself', '<p>This page is never shown within another.</p>'),
    headers: { 'X-Frame-Options': 'DENY' },
  },
};

/** Pages as a community's partners have them. */
export function sendPage({ pathname }: URL, response: ServerResponse) {
  const found = pages[pathname];
  if (!found) return false;
  response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8', ...found.headers }).end(found.body);
  return true;
}
