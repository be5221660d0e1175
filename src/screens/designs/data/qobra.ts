import { type Colors, design, type Hex, type Section } from '../design';
import { asCards, courseOf, length, lessonsOf, pick } from './content';
import { banner, body, heading, headline, label, rule } from './parts';
import { anika, bio, joren } from './profiles';

const feed: Section<never> = {
  kind: 'posts',
  posts: [
    {
      author: 'anika',
      name: anika.name,
      handle: '@anika',
      text: 'Two studies from the weekend. The second took half as long, and I like it better.',
      pictures: ['hills', 'sea'],
      when: ['09:40 AM', '14 Mar 2025'],
    },
    {
      author: 'joren',
      name: joren.name,
      handle: '@joren',
      text: 'First clear night in weeks. Found three planets before the clouds came back.',
      pictures: ['night'],
      when: ['11:15 PM', '12 Mar 2025'],
    },
    {
      author: 'anika',
      name: anika.name,
      handle: '@anika',
      text: 'Who wants to practise together on Thursday evening? Beginners are welcome.',
      pictures: [],
      when: ['06:05 PM', '10 Mar 2025'],
    },
  ],
};

const variant = (name: string, footer: Hex, colors: Colors) =>
  design({
    name: 'Qobra',
    variant: name,
    shows: 'A course to continue, and tabs for courses and posts',
    colors,
    pages: {
      home: {
        fixed: 1,
        hasBackToTop: true,
        sections: [
          { kind: 'top', title: 'Qobra', person: { picture: 'anika', size: 40 }, opens: 'profile' },
          {
            kind: 'panel',
            shape: 'card',
            fill: 'surface',
            sections: [
              heading('Continue Learning'),
              rule,
              {
                kind: 'cards',
                as: 'column',
                card: 'beside',
                size: [60, 60],
                items: asCards(pick(8, 1), () => ({ progress: 40 })),
                opens: 'cohort',
              },
            ],
          },
          {
            kind: 'tabs',
            as: 'capsule',
            glyphs: ['school', 'albums-outline'],
            tabs: {
              Course: [
                {
                  kind: 'cards',
                  as: 'grid',
                  card: 'picture',
                  size: [0, 150],
                  fill: 'surface',
                  action: { label: 'View', as: 'band', fill: footer },
                  items: asCards(pick(2, 6), ({ count }) => ({ lines: [`${count} lessons`] })),
                  opens: 'cohort',
                },
              ],
              Feed: [feed],
            },
          },
        ],
      },
      profile: {
        fixed: 1,
        sections: [
          { kind: 'top', edge: 'rule' },
          headline(anika.name, { color: 'accent' }),
          label(anika.lines[0]!, { color: 'accent' }),
          body(bio),
        ],
      },
      cohort: (course) => ({
        fixed: 3,
        sections: [
          { kind: 'top' },
          banner(course, 180),
          {
            kind: 'cards',
            as: 'column',
            card: 'beside',
            fill: 'surface',
            items: [{ id: course.id, title: course.title, progress: 40 }],
          },
          {
            kind: 'lessons',
            mark: 'square',
            end: 'arrow-forward',
            opens: 'video',
            items: lessonsOf(course, courseOf(course).count, ({ number, seconds }) => ({
              lines: [length(seconds)],
              isDone: number <= 2,
            })),
          },
        ],
      }),
    },
  });

export const qobra = [
  variant('Dark', '#fff6dc', { page: '#000000', surface: '#1b1b1b', band: '#4a4a4a', accent: '#eafea4' }),
  variant('Light', '#111111', { page: '#fdf7f0', surface: '#ffffff', band: '#fa9500', accent: '#fa9500' }),
];
