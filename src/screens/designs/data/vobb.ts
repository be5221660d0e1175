import { type Color, design, type Section } from '../design';
import { asCards, clock, hoursAndMinutes, pick } from './content';
import { body, label, lessonRows, lessonsPage, note } from './parts';
import { skyProfile } from './profiles';

const folds = pick(1, 4).map((course, index) => {
  const facts = asCards([course], ({ seconds, score }) => ({
    lines: [
      clock(hoursAndMinutes(seconds)),
      { glyph: 'eye-outline', text: `${214 - index * 37} Reviews` },
      { glyph: 'star-outline', text: score.toFixed(1) },
    ],
  }));
  const sections: Section<never>[] = [
    { kind: 'cards', as: 'column', card: 'beside', size: [0.5, 150], title: 'none', items: facts },
    { kind: 'panel', shape: 'card', fill: '#f0f0f2', sections: [label('Description:'), note(course.about)] },
  ];
  const stripes: Color[] = ['#fff0f3'];
  return {
    tag: course.title,
    sections,
    title: 'View Lessons',
    inside: [{ ...lessonRows(course, 6 - index), stripes }],
  };
});

export const vobb = design({
  name: 'Vobb',
  shows: 'Course cards whose lessons open in place',
  colors: { page: '#ffffff', surface: '#ffffff', band: '#d6ecff', accent: '#14549c' },
  pages: {
    home: {
      ground: { fill: ['#f4f9ff', '#f6f1ff', '#fff2f4'] },
      fixed: 1,
      sections: [
        { kind: 'top', title: 'Vobb', fill: 'page' },
        body('Four courses for evenings and weekends. Open one to see its lessons.', { color: '#5c5f69' }),
        { kind: 'folds', tagFill: 'band', folds },
      ],
    },
    profile: skyProfile,
    lessons: lessonsPage,
  },
});
