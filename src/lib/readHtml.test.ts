import { readHtml, readHtmlBlocks } from './readHtml';

/** Bold as *…*, italic as _…_. */
const read = (html: string) =>
  readHtml(html)
    .map(({ text, bold, italic }) => (bold ? `*${text}*` : italic ? `_${text}_` : text))
    .join('');

test.each([
  ['<b>Asha</b> liked <i>your  post</i>', '*Asha* liked _your post_'],
  ['One<br>two<BR/> three', 'One\ntwo\nthree'],
  ['<p>One</p>\n<p>two</p>', 'One\ntwo'],
  ['Tom &amp; Jerry&#39;s caf&#xe9;', "Tom & Jerry's café"],
  ['&lt;b&gt;Bob&lt;/b&gt; and &amp;lt;', '<b>Bob</b> and &lt;'],
  ['<a href="https://x.example/?a>b" onclick="steal()">Asha</a> <img src=x onerror=alert(1)>joined', 'Asha joined'],
  ['I <3 this, a < b &unknown;', 'I <3 this, a < b &unknown;'],
  ['<strong><b>Asha</b> Rao</strong></b> joined', '*Asha Rao* joined'],
  ['Before<script>alert("<b>x</b>")</script> and <style>p { color: red }</style>after', 'Before and after'],
  ['<h2>Plan</h2><ol><li>Save<li><p>Invest</p></ol>Done', '*Plan*\n1. Save\n2. Invest\nDone'],
  ['', ''],
])('%s', (html, text) => {
  expect(read(html)).toBe(text);
});

test('keeps headings, nested lists, underlines and links', () => {
  const html = '<h3>Steps</h3><ul><li><u>Read</u><ol><li><a href="https://x.example">this</a></li></ol></li></ul>';
  expect(readHtmlBlocks(html)).toMatchObject([
    { level: 3, depth: 0, runs: [{ text: 'Steps' }] },
    { marker: '•', depth: 1, runs: [{ text: 'Read', underline: true }] },
    { marker: '1.', depth: 2, runs: [{ text: 'this', underline: false, href: 'https://x.example' }] },
  ]);
});
