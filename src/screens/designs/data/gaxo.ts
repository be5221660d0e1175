import { design, type Section } from '../design';
import { articles, asCards, courseOf, length, lessonsOf, pick, questions } from './content';
import { banner, body, heading, headline, label, readingPage } from './parts';
import { anika, bio, networks } from './profiles';

const slides = asCards(articles.slice(0, 3)).map((article): Section<'reading'>[] => [
  { ...banner(article, 250), title: 'on', opens: 'reading' },
]);

export const gaxo = design({
  name: 'Gaxo',
  shows: 'A slider of articles, a grid of courses and questions',
  colors: { page: '#ffffff', surface: '#f8f4fc', band: '#5a2ea6', accent: '#5a2ea6' },
  pages: {
    home: {
      sections: [
        {
          kind: 'top',
          person: { picture: 'anika', size: 60, isFirst: true, greeting: 'Hello, Anika' },
          opens: 'profile',
          logo: { glyph: 'bulb', size: 60, isLast: true },
          heading: 'Time to Learn & Grow',
          fill: 'band',
        },
        heading('Latest To Read:'),
        { kind: 'pager', hasDots: true, pages: slides },
        heading('Explore Courses:'),
        {
          kind: 'cards',
          as: 'grid',
          card: 'picture',
          size: [0, 140],
          items: asCards(pick(0, 2), (_, index) => ({ lines: [`${5 + index * 3} Tasks`] })),
          opens: 'cohort',
        },
        heading('Q&A Section:'),
        { kind: 'questions', questions, fill: 'surface' },
      ],
    },
    profile: {
      sections: [
        { kind: 'top', picture: 'city', height: 200, edge: 'round' },
        { kind: 'person', ...anika, overlaps: true },
        heading('About'),
        body(bio),
        { kind: 'person', rows: Object.values(networks) },
      ],
    },
    cohort: (course) => ({
      ground: { fill: 'surface' },
      sections: [
        { kind: 'top', title: 'Course' },
        {
          kind: 'panel',
          shape: 'sheet',
          fill: '#ffffff',
          sections: [
            headline(course.title, { isCentered: true }),
            label(length(courseOf(course).seconds), { glyph: 'time-outline', color: '#ff9f10', isCentered: true }),
            banner(course, 0),
            { kind: 'text', as: 'tab', text: 'Lessons', color: '#e5383b' },
            label('Total: 6 Chapters', { glyph: 'ellipse', color: '#b9bcc4' }),
            {
              kind: 'lessons',
              mark: 'dot',
              opens: 'video',
              items: lessonsOf(course, 6, ({ number, title, summary, seconds }) => ({
                title: `${number}. ${title}`,
                lines: [summary],
                badge: length(seconds),
                isDone: number <= 2,
              })),
            },
          ],
        },
      ],
    }),
    reading: readingPage,
  },
});
