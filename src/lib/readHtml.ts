import { decodeHTML } from 'entities';

/** A stretch of text in one style. `href` is untrusted. */
export type TextRun = { text: string; bold: boolean; italic: boolean; href?: string };

const TOKEN = /<!--.*?-->|<(\/?)([a-z]\w*)(?:"[^"]*"|'[^']*'|[^'">])*>|[^<]+|</gis;
const CODE = /<(script|style)\b.*?(<\/\1\s*>|$)/gis;
const HREF = /\shref\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s>]+))/i;

/** Parses HTML into text runs. Keeps paragraphs, headings, lists, bold, italic, links and line breaks; drops the rest. */
export function readHtml(html: string) {
  const runs: TextRun[] = [];
  let bold = 0;
  let italic = 0;
  let href: string | undefined;
  /** The open lists. A numbered one holds its last number. */
  const lists: { count?: number }[] = [];
  /** Written before the next text, so that a paragraph inside a list item stays on the marker's line. */
  let marker = '';

  function add(text: string) {
    const last = runs.at(-1);
    let next = !last || /[ \n]$/.test(last.text) ? text.replace(/^ /, '') : text;
    if (next) [next, marker] = [marker + next, ''];
    if (last && last.bold === bold > 0 && last.italic === italic > 0 && last.href === href) last.text += next;
    else if (next) runs.push({ text: next, bold: bold > 0, italic: italic > 0, href });
  }

  function endLine() {
    const last = runs.at(-1);
    if (last && !last.text.endsWith('\n')) last.text += '\n';
  }

  for (const [token, slash, name] of html.replace(CODE, '').matchAll(TOKEN)) {
    const step = slash ? -1 : 1;
    const tag = name?.toLowerCase().replace(/^h[1-6]$/, 'heading');
    switch (tag) {
      case undefined:
        if (!token.startsWith('<!--')) add(decodeHTML(token.replace(/\s+/g, ' ')));
        break;
      case 'heading':
      case 'b':
      case 'strong':
        if (tag === 'heading') endLine();
        bold = Math.max(0, bold + step);
        break;
      case 'i':
      case 'em':
        italic = Math.max(0, italic + step);
        break;
      case 'a':
        href = decodeHTML(HREF.exec(token)?.slice(1).join('') ?? '') || undefined;
        break;
      case 'br':
        add('\n');
        break;
      case 'ul':
      case 'ol':
        if (slash) lists.pop();
        else lists.push(tag === 'ol' ? { count: 0 } : {});
        break;
      case 'li': {
        const list = lists.at(-1);
        endLine();
        marker = slash ? '' : list?.count === undefined ? '• ' : `${++list.count}. `;
        break;
      }
      case 'p':
      case 'div':
        endLine();
    }
  }
  const last = runs.at(-1);
  if (last) last.text = last.text.trimEnd();
  return runs;
}
