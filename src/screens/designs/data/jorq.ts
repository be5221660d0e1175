import { design } from '../design';
import { asCards, clock, courseOf, length, lessonsOf, pick } from './content';
import { banner, body, heading, note } from './parts';
import { joren, jorenBio } from './profiles';

const courses = pick(7, 4);

export const jorq = design({
  name: 'Jorq',
  shows: 'Ongoing courses with progress, and rated ones to explore',
  colors: { page: '#fdf8ef', surface: '#ffffff', band: '#0f6f6c', accent: '#321a5e', cycle: ['#cdeee9', '#e6dbff'] },
  pages: {
    home: {
      sections: [
        { kind: 'top', title: 'Jorq', logo: { glyph: 'compass', isRound: true } },
        heading('Ongoing Courses'),
        note(`${courses.length} courses`),
        {
          kind: 'cards',
          as: 'row',
          card: 'beside',
          fill: 'cycle',
          hidesPercent: true,
          opens: 'cohort',
          items: asCards(courses, ({ count, seconds }) => ({
            progress: 67,
            lines: [`${count} Lessons • ${length(seconds)}`],
          })),
        },
        heading('Explore Courses'),
        {
          kind: 'cards',
          as: 'column',
          card: 'beside',
          size: [84, 84],
          fill: 'surface',
          opens: 'cohort',
          items: asCards(courses, ({ seconds, score }, index) => ({
            lines: [
              'Language: English',
              [
                clock(length(seconds)),
                { glyph: 'star', color: '#efc627', text: score.toFixed(1) },
                {
                  glyph: index % 2 ? 'heart-outline' : 'heart',
                  color: '#ff3659',
                  label: index % 2 ? 'Not liked' : 'Liked',
                },
              ],
            ],
          })),
        },
      ],
    },
    profile: {
      sections: [
        {
          kind: 'panel',
          shape: 'header',
          fill: ['#083f3d', '#0a4b49', '#0c5755', '#0e6360', '#0f6f6c', '#117b77'],
          sections: [
            { kind: 'top' },
            { kind: 'person', name: joren.name, lines: joren.lines },
            { kind: 'text', as: 'gap' },
          ],
        },
        { kind: 'person', picture: 'joren', overlaps: true },
        body(jorenBio, { isCentered: true }),
      ],
    },
    cohort: (course) => ({
      sections: [
        { kind: 'top', title: 'Course Details', isCentered: true },
        { ...banner(course, 0), title: 'on' },
        {
          kind: 'panel',
          shape: 'sheet',
          fill: 'surface',
          sections: [
            heading('Course File:'),
            note(`${courseOf(course).count} Lessons`),
            {
              kind: 'lessons',
              mark: 'picture',
              end: 'play-circle-outline',
              opens: 'video',
              items: lessonsOf(course, courseOf(course).count, ({ number }) => ({
                title: `Chapter ${number}`,
                progress: 75,
              })),
            },
          ],
        },
      ],
    }),
  },
});
