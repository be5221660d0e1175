import { Parser } from 'htmlparser2';

type TextLook = { bold: boolean; italic: boolean; underline: boolean; href?: string };

/** A stretch of text in one style. */
export type TextRun = TextLook & { text: string };

/** A paragraph, heading or list item. */
type TextBlock = {
  runs: TextRun[];
  /** 1 to 6 for a heading. */
  level?: number;
  /** The bullet or number of a list item's first block. */
  marker?: string;
  /** The number of lists around it. */
  depth: number;
};

const BLOCK = /^(p|div|h[1-6]|ul|ol|li|blockquote|pre|tr|section|article|hr)$/;
const LOOK_KEYS = ['bold', 'italic', 'underline', 'href'] as const;

type OpenTag = { name: string; href?: string; items: number };

function lookOf(open: OpenTag[]): TextLook {
  const isIn = (...names: string[]) => open.some(({ name }) => names.includes(name));
  return {
    bold: isIn('b', 'strong'),
    italic: isIn('i', 'em'),
    underline: isIn('u', 'ins'),
    href: open.filter(({ name }) => name === 'a').at(-1)?.href,
  };
}

/** Parses HTML into blocks of styled text. Of unknown tags only the text is kept, of scripts and styles nothing. */
export function readHtmlBlocks(html: string) {
  const blocks: TextBlock[] = [];
  const open: OpenTag[] = [];
  let runs: TextRun[] = [];
  let marker: string | undefined;
  const lists = () => open.filter(({ name }) => name === 'ul' || name === 'ol');

  function add(text: string) {
    const look = lookOf(open);
    const last = runs.at(-1);
    const next = !last || /[ \n]$/.test(last.text) ? text.replace(/^ /, '') : text;
    if (last && LOOK_KEYS.every((key) => last[key] === look[key])) last.text += next;
    else if (next) runs.push({ ...look, text: next });
  }

  function endBlock() {
    while (runs.length && !runs.at(-1)!.text.trim()) runs.pop();
    const last = runs.at(-1);
    if (!last) return;
    last.text = last.text.trimEnd();
    const heading = open.find(({ name }) => /^h\d$/.test(name));
    blocks.push({ runs, marker, level: heading && Number(heading.name[1]), depth: lists().length });
    runs = [];
    marker = undefined;
  }

  new Parser({
    onopentag(name, { href }) {
      if (BLOCK.test(name)) endBlock();
      if (name === 'br') add('\n');
      if (name === 'td' || name === 'th') add(' ');
      if (name === 'li') {
        const list = lists().at(-1);
        marker = list?.name === 'ol' ? `${++list.items}.` : '•';
      }
      open.push({ name, href, items: 0 });
    },
    ontext(text) {
      if (!open.some(({ name }) => name === 'script' || name === 'style')) add(text.replace(/[ \t\r\n\f]+/g, ' '));
    },
    onclosetag(name) {
      if (BLOCK.test(name)) endBlock();
      if (name === 'li') marker = undefined;
      open.pop();
    },
  }).end(html);
  endBlock();
  return blocks;
}

const plain = (text: string): TextRun => ({ text, bold: false, italic: false, underline: false });

/** Like `readHtmlBlocks`, but as one text in which each block starts a new line. */
export const readHtml = (html: string) =>
  readHtmlBlocks(html).flatMap(({ runs, marker, level }, index) => {
    const lead = (index ? '\n' : '') + (marker ? `${marker} ` : '');
    return [...(lead ? [plain(lead)] : []), ...runs.map((run) => (level ? { ...run, bold: true } : run))];
  });
