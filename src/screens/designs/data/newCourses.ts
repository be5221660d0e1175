import { design } from '../design';
import { asCards, pick } from './content';
import { heading, lessonsPage } from './parts';

export const newCourses = design({
  name: 'New courses',
  shows: 'A welcome band over a grid of small cards',
  colors: { page: '#fff8f3', surface: '#ffffff', band: '#b8431f', accent: '#b8431f' },
  pages: {
    home: {
      sections: [
        {
          kind: 'top',
          over: 'Welcome to, ',
          title: 'Maple Desk',
          person: { picture: 'anika', size: 80, isSquare: true },
          fill: 'band',
          height: 140,
        },
        heading('New Courses'),
        {
          kind: 'cards',
          as: 'grid',
          card: 'picture',
          fill: 'surface',
          title: 'centered',
          items: asCards(pick(6, 6)),
          opens: 'lessons',
        },
      ],
    },
    lessons: lessonsPage,
  },
});
