import { decodeHTML } from 'entities';

/** A stretch of text in one style. */
export type TextRun = { text: string; bold: boolean; italic: boolean };

const TOKEN = /<!--.*?-->|<(\/?)([a-z]\w*)(?:"[^"]*"|'[^']*'|[^'">])*>|[^<]+|</gis;

/** Parses HTML into text runs. Keeps bold, italic and line breaks; strips all other tags. */
export function readHtml(html: string) {
  const runs: TextRun[] = [];
  let bold = 0;
  let italic = 0;

  function add(text: string) {
    const last = runs.at(-1);
    const next = !last || /[ \n]$/.test(last.text) ? text.replace(/^ /, '') : text;
    if (last && last.bold === bold > 0 && last.italic === italic > 0) last.text += next;
    else if (next) runs.push({ text: next, bold: bold > 0, italic: italic > 0 });
  }

  for (const [token, slash, name] of html.matchAll(TOKEN)) {
    const step = slash ? -1 : 1;
    switch (name?.toLowerCase()) {
      case undefined:
        if (!token.startsWith('<!--')) add(decodeHTML(token.replace(/\s+/g, ' ')));
        break;
      case 'b':
      case 'strong':
        bold = Math.max(0, bold + step);
        break;
      case 'i':
      case 'em':
        italic = Math.max(0, italic + step);
        break;
      case 'br':
        add('\n');
        break;
      case 'p':
      case 'div':
      case 'li':
        if (runs.length && !runs.at(-1)!.text.endsWith('\n')) add('\n');
    }
  }
  const last = runs.at(-1);
  if (last) last.text = last.text.trimEnd();
  return runs;
}
