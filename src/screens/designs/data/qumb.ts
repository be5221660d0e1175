import { design, type Item, type Section } from '../design';
import { asCards, clock, hoursAndMinutes, pick } from './content';
import { body, lessonRows } from './parts';

const folds = pick(8, 5).map((course, index) => {
  const count = [3, 3, 1, 2, 3][index]!;
  const facts: Item = {
    id: `${course.id}/facts`,
    title: course.title,
    lines: [
      [clock(hoursAndMinutes(course.seconds)), `Lessons count: ${count}`],
      [
        { glyph: 'eye-outline', text: `${96 + index * 41} Reviews` },
        { glyph: 'star-outline', text: course.score.toFixed(1) },
        'Language: English',
      ],
    ],
  };
  const sections: Section<never>[] = [
    {
      kind: 'cards',
      as: 'column',
      card: 'beside',
      size: [0.5, 150],
      title: 'none',
      items: asCards([course], ({ about }) => ({ about })),
    },
    { kind: 'cards', as: 'column', card: 'beside', title: 'none', items: [facts] },
  ];
  const lessons: Section<'video'> = {
    kind: 'cards',
    as: 'column',
    card: 'beside',
    size: [80, 80],
    action: { label: 'Play Video', as: 'box' },
    items: lessonRows(course, count).items,
    opens: 'video',
  };
  return { tag: course.title, sections, title: 'Watch Lessons', inside: [lessons] };
});

export const qumb = design({
  name: 'Qumb',
  shows: 'Detailed course cards with lessons to unfold',
  colors: { page: '#ffffff', surface: '#ffffff', band: '#ffe7c2', accent: '#8a4500' },
  pages: {
    home: {
      ground: { fill: ['#fffaf0', '#fff1e6', '#f1f8ec'] },
      fixed: 1,
      sections: [
        { kind: 'top', title: 'Joren Maddick', logo: { glyph: 'brush', size: 80, isLast: true }, fill: 'page' },
        body('Welcome to my classroom. These are the five courses that I wish I had had when I started.'),
        { kind: 'folds', tagFill: 'band', folds },
      ],
    },
  },
});
