import { design } from '../design';
import { asCards, pick } from './content';
import { heading, lessonsPage } from './parts';

export const grid = design({
  name: 'Grid',
  shows: 'A welcome band over a grid of courses',
  colors: { page: '#f6f7fb', surface: '#ffffff', band: '#0b6e69', accent: '#0b6e69' },
  pages: {
    home: {
      sections: [
        {
          kind: 'top',
          over: 'Welcome to, ',
          title: 'Lantern Lane',
          person: { picture: 'joren', size: 80, isSquare: true },
          fill: 'band',
          height: 140,
        },
        heading('Courses by Joren Maddick'),
        {
          kind: 'cards',
          as: 'grid',
          card: 'picture',
          size: [0, 130],
          fill: 'surface',
          title: 'centered',
          items: asCards(pick(0, 8)),
          opens: 'lessons',
        },
      ],
    },
    lessons: lessonsPage,
  },
});
