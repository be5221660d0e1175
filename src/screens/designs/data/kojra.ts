import { design, type Section } from '../design';
import { asCards, clock, type Course, courseOf, length, lessonsOf, pick, questions } from './content';
import { heading, note } from './parts';
import { bandProfile } from './profiles';

const folds = (courses: Course[]): Section<'cohort'> => ({
  kind: 'folds',
  tagFill: '#c9f2cf',
  folds: courses.map((course) => ({
    tag: { glyph: 'star-outline', text: course.score.toFixed(1) },
    title: course.title,
    inside: [
      {
        kind: 'cards',
        as: 'column',
        card: 'beside',
        size: [0.4, 100],
        title: 'none',
        action: { label: 'View Lessons', as: 'box' },
        items: asCards([course], ({ count, seconds }) => ({
          lines: [{ glyph: 'journal-outline', text: `Lessons: ${count}` }, clock(length(seconds))],
        })),
        opens: 'cohort',
      },
    ],
  })),
});

export const kojra = design({
  name: 'Kojra',
  shows: 'Rated courses that open in place, and questions',
  colors: { page: '#f4f4f6', surface: '#ffffff', band: '#8c1c2b', accent: '#4b52b5' },
  pages: {
    home: {
      sections: [
        { kind: 'top', title: 'Kojra Academy', logo: { glyph: 'school', size: 80, isLast: true } },
        heading('Skills for life'),
        note('Things worth knowing that school had no time for, taught by people who do them every day.'),
        heading('Courses'),
        note('Open a course to see how long it takes.'),
        folds(pick(0, 6)),
        heading('Recommended courses:'),
        folds(pick(6, 2)),
        heading('Questions:'),
        { kind: 'questions', questions, fill: 'surface' },
      ],
    },
    profile: bandProfile(['band', 'accent']),
    cohort: (course) => ({
      sections: [
        { kind: 'top', heading: course.title, picture: course.picture, height: 220, edge: 'round' },
        {
          kind: 'lessons',
          mark: 'diamond',
          opens: 'video',
          items: lessonsOf(course, courseOf(course).count, ({ number }) => ({
            title: `Chapter ${number}`,
            picture: 'hills',
            lines: [`Watched count: ${((number * 7) % 17) + 2} times`],
          })),
        },
      ],
    }),
  },
});
