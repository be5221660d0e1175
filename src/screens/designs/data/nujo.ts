import { design } from '../design';
import { asCards, hoursAndMinutes, lessonsOf, pick, skills } from './content';
import { banner, heading, headline } from './parts';
import { anika } from './profiles';

const trending = asCards(pick(6, 3));
const viewAll = { label: 'view all', opens: 'catalogue' } as const;

export const nujo = design({
  name: 'Nujo',
  shows: 'A banner and two rows of courses',
  colors: { page: '#faf6f1', surface: '#ffffff', band: '#3b2a20', accent: '#7a4a26' },
  pages: {
    home: {
      ground: { picture: 'hills', blur: 20, veil: '#ffffffb3' },
      sections: [
        { kind: 'top', title: 'Nujo', person: { picture: 'anika', isSquare: true, isFirst: true }, opens: 'profile' },
        {
          ...banner(trending[2]!, 300),
          fill: 'surface',
          action: { label: 'CONTINUE LEARNING', as: 'band' },
          opens: 'cohort',
        },
        { ...heading('Trending'), link: viewAll },
        { kind: 'cards', as: 'row', card: 'picture', size: [2 / 3, 180], items: trending, opens: 'cohort' },
        { ...heading('Courses'), link: viewAll },
        { kind: 'cards', as: 'row', card: 'picture', size: [2 / 3, 180], items: asCards(pick(0, 4)), opens: 'cohort' },
      ],
    },
    profile: {
      ground: { fill: 'band' },
      sections: [
        { kind: 'top', height: 200 },
        { kind: 'person', ...anika },
      ],
    },
    cohort: (course) => ({
      sections: [
        { kind: 'top' },
        banner(course, 0),
        headline(course.title),
        heading('Modules'),
        {
          kind: 'lessons',
          mark: 'dark',
          end: 'arrow-forward',
          opens: 'video',
          items: lessonsOf(course, 8, ({ number, seconds }) => ({
            lines: [hoursAndMinutes(seconds)],
            isDone: number <= 2,
          })),
        },
      ],
    }),
    catalogue: {
      fixed: 1,
      sections: [
        { kind: 'top' },
        {
          kind: 'cards',
          as: 'grid',
          card: 'picture',
          size: [0, 150],
          fill: 'surface',
          action: { label: 'View', as: 'band' },
          items: asCards(skills, () => ({ lines: ['8 modules'] })),
          opens: 'cohort',
        },
      ],
    },
  },
});
