import { design, type Hex, type Item, type Section } from '../design';
import { asCards, clock, courseOf, length, lessonsOf, pick, questions, skills } from './content';
import { banner, heading } from './parts';
import { bandProfile } from './profiles';

const courses = pick(3, 6);
const cycle: Hex[] = ['#aeb4ff', '#7fd8f5', '#ffb88a', '#8fe0b4'];
const kindAt = (index: number) => (index % 2 ? 'Quiz' : 'Assignment');

const chapters = (course: Item) =>
  lessonsOf(course, courseOf(course).count, ({ number }) => ({ title: `Chapter ${number}`, picture: undefined })).map(
    (chapter, index) => {
      const classes = ((index * 2) % 5) + 1;
      const inside: Section<'video'> = {
        kind: 'cards',
        as: 'column',
        card: 'bar',
        title: 'none',
        hidesPercent: true,
        action: { label: 'Play Video', as: 'pill' },
        items: [{ ...chapter, progress: 75, lines: [`${classes} Left`] }],
        opens: 'video',
      };
      return {
        title: chapter.title,
        line: `${classes} ${classes === 1 ? 'Class' : 'Classes'} • ${kindAt(index)}`,
        inside: [inside],
      };
    },
  );

export const vintz = design({
  name: 'Vintz',
  shows: 'Coloured course cards, tasks and questions',
  colors: { page: '#f7f7fc', surface: '#ffffff', band: '#15a9e0', accent: '#5c64cc', cycle },
  pages: {
    home: {
      sections: [
        {
          kind: 'top',
          person: { picture: 'joren', size: 60, isFirst: true, greeting: 'Hello, Joren' },
          opens: 'profile',
          logo: { glyph: 'ribbon', size: 60, isLast: true },
        },
        heading('Continue Learning: '),
        {
          kind: 'cards',
          as: 'row',
          card: 'bar',
          fill: 'cycle',
          opens: 'cohort',
          items: asCards(courses, ({ count, seconds }) => ({
            picture: undefined,
            lines: [{ glyph: 'journal-outline', text: `Lessons: ${count}` }, clock(`Duration: ${length(seconds)}`)],
          })),
        },
        heading('Ongoing Courses:'),
        {
          kind: 'cards',
          as: 'column',
          card: 'beside',
          fill: 'surface',
          action: { label: 'Details', as: 'pill' },
          opens: 'cohort',
          items: asCards(courses, ({ title }, index) => ({
            title: `${title} ${kindAt(index)}`,
            picture: undefined,
            glyph: index % 2 ? 'ribbon' : 'medal-outline',
            lines: [`Due in ${index + 2} days`],
          })),
        },
        heading('Questions:'),
        { kind: 'questions', questions, fill: 'surface' },
      ],
    },
    profile: bandProfile(['#4a52b8', '#0d7fab']),
    cohort: (item) => {
      const course = courseOf(item);
      const color = cycle[Math.max(0, courses.indexOf(course)) % cycle.length]!;
      return {
        sections: [
          {
            kind: 'panel',
            shape: 'header',
            fill: [color, `${color}66`],
            sections: [
              { kind: 'top', heading: course.title },
              { ...banner(course, 120), as: 'grid', items: asCards([course, skills[10]!]) },
            ],
          },
          { kind: 'folds', folds: chapters(course) },
        ],
      };
    },
  },
});
