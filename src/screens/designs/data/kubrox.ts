import { design, type Section } from '../design';
import { asCards, length, pick } from './content';
import { body } from './parts';
import { anika, bio, networks } from './profiles';

const polls: [string, Record<string, number>][] = [
  ['When do you learn best?', { 'Early morning': 1, 'At lunch': 1, 'Late evening': 2 }],
  ['Should the next course be live or recorded?', { Live: 34, Recorded: 51 }],
  ['How long should a lesson be?', { 'Under ten minutes': 62, 'Half an hour': 27 }],
  ['Would you join a weekend workshop?', { Yes: 48, 'Not this time': 19 }],
];

const feed = polls.flatMap(([question, votes], index): Section<'video'>[] => [
  {
    kind: 'cards',
    as: 'column',
    card: 'beside',
    size: [88, 88],
    fill: 'surface',
    end: 'play-circle',
    items: asCards(pick(index * 2, 1), ({ seconds }) => ({
      lines: [{ glyph: 'time', color: 'accent', text: length(seconds) }],
    })),
    opens: 'video',
  },
  { kind: 'poll', question, options: Object.entries(votes).map(([title, count]) => ({ title, votes: count })) },
]);

export const kubrox = design({
  name: 'Kubrox',
  shows: 'Courses and polls in one feed',
  colors: { page: '#12101f', surface: '#262240', band: '#5a3fc0', accent: '#ffb86b' },
  pages: {
    home: {
      sections: [
        { kind: 'top', over: 'Welcome to,', title: 'Kubrox', logo: { glyph: 'cube', size: 60 }, height: 100 },
        ...feed,
      ],
    },
    profile: {
      ground: { fill: ['band', '#c2457c', '#c2457c'] },
      sections: [
        { kind: 'top', height: 240 },
        {
          kind: 'panel',
          shape: 'sheet',
          fill: '#000000',
          sections: [{ kind: 'person', ...anika, lines: [], overlaps: true, rows: [networks.linkedin] }, body(bio)],
        },
      ],
    },
  },
});
