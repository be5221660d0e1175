import { design } from '../design';
import { asCards, clock, hoursAndMinutes, pick } from './content';
import { body, collection, heading } from './parts';
import { ringProfile } from './profiles';

export const vyrne = design({
  name: 'Vyrne',
  shows: 'Courses on offer, each with a grid of lessons',
  colors: { page: '#ffffff', surface: '#f4f7ff', band: '#dfe8ff', accent: '#2747b8' },
  pages: {
    home: {
      fixed: 1,
      sections: [
        {
          kind: 'top',
          title: 'Vyrne Studio',
          logo: { glyph: 'aperture', size: 60, isRound: true },
          person: { picture: 'anika' },
          opens: 'profile',
          edge: 'rule',
        },
        body('Vyrne Studio is a small school for people who like to make things.'),
        heading('Why choose Vyrne?', { color: 'accent' }),
        body('Every course ends in something that you can show: a recording, a painting or a full sketchbook.'),
        heading('Courses we offer'),
        {
          kind: 'cards',
          as: 'column',
          card: 'picture',
          size: [0, 150],
          fill: 'surface',
          title: 'accent',
          action: { label: 'Go to lessons', as: 'pill' },
          items: asCards(pick(5, 5), ({ seconds }) => ({ lines: [clock(hoursAndMinutes(seconds))] })),
          opens: 'course',
        },
      ],
    },
    profile: ringProfile('sea', 'camera'),
    course: (course) => ({
      enters: 'rise',
      fixed: 1,
      sections: [
        { kind: 'top', title: course.title, edge: 'accent' },
        { kind: 'panel', shape: 'pill', fill: 'accent', sections: [heading('Collections', { isCentered: true })] },
        collection(course),
      ],
    }),
  },
});
