import { design, type Hex, type Section } from '../design';
import { asCards, lessonsOf, pick } from './content';
import { body, heading, rule } from './parts';
import { about, anika, networks } from './profiles';

const references: Section<never>[] = [
  heading('Learning references:'),
  { kind: 'cards', as: 'row', card: 'picture', size: [-80, 200], title: 'none', items: asCards(pick(9, 2)) },
];

const variant = (name: string, as: 'column' | 'row', band: Hex, surface: Hex) =>
  design({
    name: 'Qeltin',
    variant: name,
    shows: 'Large course pictures on a rounded panel',
    colors: { page: '#ffffff', surface, band, accent: band },
    pages: {
      home: {
        ground: { fill: 'band' },
        sections: [
          { kind: 'top', logo: { glyph: 'color-palette', size: 80 }, heading: 'Welcome! to Qeltin.' },
          {
            kind: 'panel',
            shape: 'sheet',
            fill: 'surface',
            sections: [
              heading('Available Courses:'),
              ...(as === 'column'
                ? [
                    body(
                      'Short, practical courses for curious people. Start with any of them and learn at your own pace.',
                    ),
                  ]
                : []),
              {
                kind: 'cards',
                as,
                card: 'picture',
                size: [-80, 200],
                items: asCards(pick(as === 'row' ? 5 : 1, 4)),
                opens: 'cohort',
              },
              ...(as === 'column' ? references : []),
            ],
          },
        ],
      },
      profile: {
        sections: [
          {
            kind: 'panel',
            shape: 'header',
            fill: ['#ffe3ec', '#e8e0ff', '#d9f1ff'],
            sections: [{ kind: 'top' }, { kind: 'person', ...anika }, rule, about],
          },
          { kind: 'person', rows: [networks.linkedin, networks.facebook, networks.twitter] },
        ],
      },
      cohort: (course) => ({
        fixed: 1,
        sections: [
          { kind: 'top', title: course.title, fill: 'band' },
          {
            kind: 'cards',
            as: 'column',
            card: 'beside',
            size: [0.4, 90],
            fill: 'surface',
            opens: 'video',
            items: lessonsOf(course, 7, ({ number, title }) => ({
              title: `Lesson :${number}`,
              about: title,
              lines: [{ glyph: 'language', text: 'English' }],
            })),
          },
        ],
      }),
    },
  });

export const qeltin = [variant('Column', 'column', '#8e2457', '#fff3f8'), variant('Row', 'row', '#14558f', '#eef6ff')];
