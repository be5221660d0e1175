import { design } from '../design';
import { asCards, clock, hoursAndMinutes, money } from './content';
import { body, collection, heading, headline, label, note } from './parts';
import { ringProfile } from './profiles';

export const zimbrot = design({
  name: 'Zimbrot',
  shows: 'An introduction over a column of courses',
  colors: { page: '#ffffff', surface: '#ffffff', band: '#e3f3ea', accent: '#17693f' },
  pages: {
    home: {
      fixed: 1,
      sections: [
        { kind: 'top', title: 'Zimbrot', logo: { glyph: 'leaf', isRound: true }, edge: 'rule' },
        label('Learn first, invest later.', { color: '#c62828' }),
        heading('Money, explained slowly', { color: 'accent' }),
        body('We teach the ideas behind investing in plain words, one at a time.'),
        note('No tips and no hurry: only lessons, worked examples and a group that asks good questions.'),
        heading('Our courses', { color: 'accent' }),
        {
          kind: 'cards',
          as: 'column',
          card: 'picture',
          size: [0, 150],
          fill: 'surface',
          title: 'accent',
          items: asCards(money.slice(0, 5), ({ seconds }) => ({ lines: [clock(hoursAndMinutes(seconds))] })),
          opens: 'course',
        },
      ],
    },
    profile: ringProfile('growth', 'plant', 'Five courses, one evening a week, and a group that learns alongside you.'),
    course: (course) => ({
      enters: 'rise',
      fixed: 1,
      sections: [{ kind: 'top', title: course.title }, headline('Collections'), collection(course)],
    }),
  },
});
