import { getOrdinal } from '@/lib/format/words';

import { type Colors, design, type Picture } from '../design';
import { prices } from '../prices';
import { asCards, money, progressAt } from './content';
import { heading } from './parts';
import { panelProfile } from './profiles';

// Weekdays of March 2025, newest first, with the number of candles.
const days = [
  [19, 79],
  [18, 74],
  [17, 74],
  [14, 77],
  [13, 66],
  [12, 73],
  [11, 68],
  [10, 73],
  [7, 69],
  [6, 69],
  [5, 70],
  [4, 77],
  [3, 71],
] as const;

const series = Object.fromEntries(days.map(([day, count]) => [`${getOrdinal(day)} Mar`, prices(day, count)]));

const variant = (name: string, ground: Picture, colors: Colors) =>
  design({
    name: 'Sorq',
    variant: name,
    shows: 'A candlestick chart by day, and video courses',
    colors,
    pages: {
      home: {
        sections: [
          {
            kind: 'top',
            title: 'Sorq',
            logo: { glyph: 'bar-chart' },
            person: { picture: 'anika', isSquare: true },
            opens: 'profile',
            fill: 'band',
          },
          {
            kind: 'panel',
            shape: 'card',
            fill: 'band',
            sections: [
              {
                kind: 'chart',
                as: 'candles',
                captions: ['Stock Data for March 2025', 'X-axis = Time', 'Y-axis = Rupees'],
                series,
                height: 320,
              },
            ],
          },
          heading('Learn with videos'),
          {
            kind: 'cards',
            as: 'column',
            card: 'bar',
            fill: 'surface',
            action: { label: 'Play Video', as: 'pill' },
            items: asCards(money, (_, index) => ({ picture: undefined, progress: progressAt(index) })),
            opens: 'video',
          },
        ],
      },
      profile: panelProfile(ground),
    },
  });

export const sorq = [
  variant('Slate', 'candles', { page: '#0e141b', surface: '#1d2834', band: '#1d2834', accent: '#6fd3c1' }),
  variant('Plum', 'night', { page: '#1a0d22', surface: '#341a45', band: '#341a45', accent: '#f5a3dd' }),
];
