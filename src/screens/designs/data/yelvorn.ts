import { design } from '../design';
import { asCards, pick } from './content';
import { heading, lessonRows } from './parts';
import { skyProfile } from './profiles';

const courses = asCards(pick(0, 4), (_, index) => ({ lines: [`${12 + index * 4}-0${index + 3}-2025`] }));

export const yelvorn = design({
  name: 'Yelvorn',
  shows: 'A plain list of dated courses',
  colors: { page: '#ffffff', surface: '#ffffff', band: '#d2ecfd', accent: '#1668c1' },
  pages: {
    home: {
      sections: [
        { kind: 'top', title: 'Yelvorn', person: { picture: 'anika' }, opens: 'profile' },
        heading('Courses:'),
        {
          kind: 'cards',
          as: 'column',
          card: 'picture',
          size: [0, 150],
          fill: 'surface',
          items: courses,
          opens: 'cohort',
        },
      ],
    },
    profile: skyProfile,
    cohort: (course) => ({
      fixed: 1,
      sections: [
        { kind: 'top', title: 'Course File', note: '3 Videos', edge: 'rule' },
        heading(course.title),
        lessonRows(course, 3),
      ],
    }),
  },
});
