import { design, type Section } from '../design';
import { asCards, type Course, length, lessonsOf, pick } from './content';
import { banner, body, heading, note, numbered, readingPage } from './parts';
import { about, anika } from './profiles';

type Content =
  | { type: 'text'; text: string }
  | { type: 'document'; title: string }
  | { type: 'video'; title: string; seconds?: number }
  | { type: 'quiz' };

const modules: Record<string, Content[]> = {
  'Getting started': [
    {
      type: 'text',
      text: 'Welcome! Set aside twenty minutes a day, keep a notebook nearby and watch the lessons in order.',
    },
    { type: 'quiz' },
    { type: 'video', title: 'Welcome and overview' },
  ],
  'First steps': [
    { type: 'video', title: 'A first exercise', seconds: 600 },
    { type: 'document', title: 'Worksheet for week two' },
    { type: 'text', text: 'Repeat the exercise on three different days before you move on.' },
  ],
};

/** A quiz shows nothing but keeps its number. */
function entry(content: Content, index: number): Section<'video' | 'reading'>[] {
  if (content.type === 'quiz') return [];
  const number = numbered(`${index + 1} :::`);
  if (content.type === 'text') return [number, body(content.text)];
  const isVideo = content.type === 'video';
  return [
    number,
    {
      kind: 'cards',
      as: 'column',
      card: 'picture',
      title: 'none',
      action: { label: isVideo ? 'Watch Video' : 'Download document', as: 'box' },
      items: [{ id: content.title, title: content.title }],
      opens: isVideo ? 'video' : 'reading',
    },
    ...(isVideo ? [note(`Duration :: ${length(content.seconds)}`, { isCentered: true })] : []),
  ];
}

const row = (courses: Course[], cohortAt: number): Section<'course' | 'cohort'> => ({
  kind: 'cards',
  as: 'row',
  card: 'picture',
  size: [250, 0],
  fill: 'surface',
  title: 'centered',
  items: asCards<'cohort'>(courses, (_, index) => (index === cohortAt ? { opens: 'cohort' } : {})),
  opens: 'course',
});

const variant = (name: string, from: number, hasOwnPictures: boolean) =>
  design({
    name: 'Moravelle',
    variant: name,
    shows: 'Two rows of courses on black',
    colors: { page: '#000000', surface: '#1d1d22', band: '#eef4ff', accent: '#e9c46a' },
    pages: {
      home: {
        fixed: 1,
        sections: [
          { kind: 'top', title: 'Moravelle', isCentered: true, edge: 'rule' },
          heading('Ongoing Courses '),
          note('Pick up where you left off.'),
          row(pick(from, 3), 0),
          heading('Most Popular 🔥 '),
          note('What other members are watching this week.'),
          row(pick(from + 3, 2), 1),
        ],
      },
      profile: {
        sections: [{ kind: 'top' }, { kind: 'person', ...anika, shape: 'square', lines: [] }, about],
      },
      cohort: ({ title }) => ({
        ground: { fill: 'band' },
        fixed: 1,
        sections: [
          { kind: 'top', title, fill: '#ffffff', edge: 'rule' },
          {
            kind: 'pager',
            peek: 30,
            pages: Object.entries(modules).map(([module, contents], index) => [
              numbered(`${index + 1} :: ${module}`),
              ...contents.flatMap(entry),
            ]),
          },
        ],
      }),
      course: (course) => ({
        ground: { fill: 'band' },
        fixed: 1,
        sections: [
          { kind: 'top', title: course.title, fill: '#ffffff', edge: 'rule' },
          banner(course, 0),
          {
            kind: 'cards',
            as: 'row',
            card: 'picture',
            size: [-90, 160],
            title: 'above',
            opens: 'video',
            items: lessonsOf(course, 6, ({ number, title, seconds, own }) => ({
              title: `Lesson :: ${number} ${hasOwnPictures ? title : ''}`,
              picture: hasOwnPictures ? own : course.picture,
              lines: [`Duration :: ${length(seconds)}`],
            })),
          },
        ],
      }),
      reading: readingPage,
    },
  });

export const moravelle = [variant('Own pictures', 0, true), variant('Card picture', 5, false)];
