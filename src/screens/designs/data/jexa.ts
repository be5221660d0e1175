import { formatTime } from '@/lib/format/time';
import { getOrdinal } from '@/lib/format/words';

import { type Colors, design, type Picture, type Section } from '../design';
import { clock, length, progressAt, titled } from './content';
import { panelProfile } from './profiles';

const pairs: [string, string][] = [
  ['IN', 'NZ'],
  ['AU', 'ZA'],
  ['LK', 'BD'],
  ['IE', 'NL'],
  ['NP', 'KE'],
];

const fixtures = (format: string, count: number, month: number): Section<never>[] => [
  {
    kind: 'fixtures',
    fixtures: Array.from({ length: count }, (_, index) => {
      const day = 2 + index * 3;
      const start = new Date(2031, month, day, index % 2 ? 9 : 14, 30);
      return {
        event: `${format} ${index + 1} of ${count}`,
        regions: pairs[(index + month) % pairs.length]!,
        date: `${formatTime(start, 'ddd')}, ${getOrdinal(day)} ${formatTime(start, 'MMM YYYY')}`,
        time: formatTime(start, 'hh:mm A'),
      };
    }),
  },
];

const drills = [
  ...[
    'Grip and stance',
    'The forward defence',
    'Driving through the covers',
    'Playing spin',
    'Running between wickets',
    'A steady run-up',
  ],
  ...[
    'Swing and seam',
    'The slower ball',
    'Catching in the slips',
    'Keeping wicket',
    'Setting a field',
    'Pacing a chase',
  ],
];

const variant = (name: string, count: number, ground: Picture, colors: Colors) =>
  design({
    name: 'Jexa',
    variant: name,
    shows: 'Cricket fixtures and video courses behind tabs',
    colors,
    pages: {
      home: {
        fixed: 2,
        sections: [
          {
            kind: 'top',
            title: 'Jexa',
            logo: { glyph: 'trophy' },
            person: { picture: 'anika' },
            opens: 'profile',
            fill: 'band',
          },
          {
            kind: 'tabs',
            as: 'glow',
            scrolls: true,
            tabs: {
              ODI: fixtures('ODI', 9, 0),
              T20: fixtures('T20', 8, 1),
              Test: fixtures('Test', 2, 2),
              Learn: [
                {
                  kind: 'cards',
                  as: 'column',
                  card: 'bar',
                  fill: 'surface',
                  title: 'flag',
                  action: { label: 'Play Video', as: 'pill' },
                  items: titled(drills.slice(0, count), (index) => ({
                    progress: progressAt(index),
                    lines: [clock(length(540 + index * 197))],
                  })),
                  opens: 'video',
                },
              ],
            },
          },
        ],
      },
      profile: panelProfile(ground),
    },
  });

export const jexa = [
  variant('Navy', 12, 'cricket', { page: '#0b1426', surface: '#182745', band: '#182745', accent: '#ffd95e' }),
  variant('Forest', 10, 'hills', { page: '#0a1a12', surface: '#163526', band: '#163526', accent: '#b6f36b' }),
];
