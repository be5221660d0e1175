import { design } from '../design';
import { asCards, length, lessonsOf, money } from './content';
import { banner, heading, readingPage, screenerPage } from './parts';
import { labelledProfile } from './profiles';

export const kvarn = design({
  name: 'Kvarn',
  shows: 'A picture slider over a column of courses',
  colors: { page: '#f1fbf8', surface: '#ffffff', band: '#a8e6d5', accent: '#0d5c4a' },
  pages: {
    home: {
      fixed: 1,
      sections: [
        {
          kind: 'top',
          person: { picture: 'anika', size: 44, isFirst: true, greeting: 'Hi, Anika' },
          opens: 'profile',
          logo: { glyph: 'stats-chart', size: 100, isLast: true },
          fill: 'band',
          edge: 'rule',
        },
        { kind: 'pager', hasDots: true, pages: money.slice(2, 9).map((course) => [banner(course, 0)]) },
        heading('Learn & Grow :-'),
        {
          kind: 'cards',
          as: 'column',
          card: 'picture',
          size: [-100, 180],
          title: 'centered',
          items: asCards(money.slice(0, 2)),
          opens: 'course',
        },
      ],
    },
    profile: labelledProfile('stats-chart'),
    cohort: screenerPage,
    course: (course) => ({
      fixed: 1,
      sections: [
        { kind: 'top', title: course.title, isCentered: true, fill: 'band' },
        {
          kind: 'cards',
          as: 'column',
          card: 'picture',
          size: [0, 160],
          title: 'above',
          opens: 'video',
          items: lessonsOf(course, 5, ({ number, title, seconds }) => ({
            title: `${number}: ${title}`,
            badge: length(seconds),
          })),
        },
      ],
    }),
    reading: readingPage,
  },
});
