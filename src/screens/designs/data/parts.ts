// Sections and pages that several designs share.
import type { Item, Page, Section, SectionOf } from '../design';
import { articles, asCards, clock, hoursAndMinutes, lessonsOf } from './content';

type Text = SectionOf<'text', never>;

const textAs =
  (as: Text['as']) =>
  (text: string, more?: Partial<Text>): Text => ({ kind: 'text', as, text, ...more });

export const headline = textAs('title');
export const heading = textAs('heading');
export const label = textAs('label');
export const body = textAs('body');
export const note = textAs('note');
export const numbered = textAs('number');
export const rule: Text = { kind: 'text', as: 'rule' };

/** An item's picture across the page. A height of 0 means 16:9. */
export const banner = ({ id, title, picture }: Item, height: number): SectionOf<'cards', never> => ({
  kind: 'cards',
  as: 'column',
  card: 'picture',
  title: 'none',
  size: [0, height],
  items: [{ id, title, picture }],
});

export const lessonRows = (course: Item, count: number): SectionOf<'lessons', 'video'> => ({
  kind: 'lessons',
  mark: 'picture',
  end: 'play-circle-outline',
  opens: 'video',
  items: lessonsOf(course, count, ({ number, title, minutes }) => ({
    title: `${number}. ${title}`,
    lines: [clock(minutes)],
  })),
});

export const lessonsPage = (course: Item): Page<'video'> => ({
  ground: { fill: '#ffffff' },
  fixed: 1,
  sections: [
    { kind: 'top', title: 'Course File', edge: 'rule' },
    heading(course.title),
    { ...lessonRows(course, 6), stripes: ['#bddbed', '#dddddd'] },
  ],
});

const story = [
  'It began with a simple plan: start small, meet often and write down what worked. The first weeks were slow, and most of the early attempts went into the bin.',
  'What changed things was the habit of comparing notes. Each person brought one question and one discovery, and within a season the beginners were teaching the newcomers.',
  'Their advice to anyone who wants to try is short. Pick a fixed time, keep a record, and show your work before you feel ready.',
];

const courseNotes = [
  'Keep this page open while you watch. Its sections follow the lessons, so you can pause and try each step before you go on.',
  'Write down your own answer first, even a rough one. Then compare it with the example and note what you would change.',
  'Nothing here is graded. Bring whatever stayed unclear to the next lesson.',
];

/** A placeholder for an article, a document or a web page. */
export function readingPage(item: Item): Page<never> {
  const article = articles.find(({ id }) => id === item.id);
  return {
    fixed: 1,
    sections: [
      { kind: 'top', edge: 'rule' },
      banner({ ...item, picture: item.picture ?? 'books' }, 0),
      headline(item.title),
      label(article?.about ?? 'Notes to read alongside the lessons.'),
      ...(article ? story : courseNotes).map((text) => body(text)),
    ],
  };
}

const query = [
  ...['Market value > 500', 'Sales growth 3 years > 12', 'Profit growth 3 years > 15', 'Return on equity > 15'],
  ...['Return on capital > 18', 'Debt to equity < 0.5', 'Interest cover > 4', 'Current ratio > 1.5'],
  ...['Operating margin > 14', '\nPrice to earnings < 30', 'Price to book < 6', 'Dividend yield > 0.5'],
  ...['Founder holding > 45', 'Pledged shares < 1', 'Free cash flow > 0'],
].join(' AND\n');

const screener: Section<'reading'>[] = [
  label('Steady Growers :-'),
  { ...banner({ id: 'screener', title: 'Steady Growers', picture: 'candles' }, 160), opens: 'reading' },
  label('Query :-'),
  note(query),
  label('Latest News :-'),
  {
    kind: 'cards',
    as: 'column',
    card: 'beside',
    fill: 'surface',
    end: 'chevron-forward',
    opens: 'reading',
    items: asCards(articles.slice(3, 5), ({ about }, index) => ({
      about,
      lines: [`The Sample Herald, 1${index + 2}-Mar-2025`],
    })),
  },
  label('Note: This content is purely for educational purposes only.'),
];

export const screenerPage = ({ title }: Item): Page<'reading'> => ({
  ground: { fill: 'band' },
  fixed: 1,
  sections: [
    { kind: 'top', title: `Title: ${title}`, edge: 'rule' },
    { kind: 'pager', hasDots: true, pages: [screener, screener, screener] },
  ],
});

export const collection = (course: Item): Section<'video'> => ({
  kind: 'cards',
  as: 'grid',
  card: 'picture',
  size: [0, 150],
  opens: 'video',
  items: lessonsOf(course, 11, ({ number, title, seconds }) => ({
    title: `${number}. ${title}`,
    lines: [clock(hoursAndMinutes(seconds))],
  })),
});
