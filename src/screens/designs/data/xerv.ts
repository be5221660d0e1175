import { getOrdinal } from '@/lib/format/words';

import { type Color, type Colors, design, type Hex, type Picture, type Section } from '../design';
import { prices } from '../prices';
import { asCards, clock, length, money } from './content';
import { rule } from './parts';
import { panelProfile } from './profiles';

const charts = [79, 34, 75].flatMap((count, index): Section<never>[] => {
  const day = `Mar ${getOrdinal(14 - index)} 25`;
  const captions = [`Stock Data for ${day}`, 'X-axis = Time (1 hour interval)', 'Y-axis = Rupees'];
  return [
    ...(index ? [rule] : []),
    { kind: 'chart', as: 'candles', captions, series: { [day]: prices(index + 1, count) } },
  ];
});

type Look = { colors: Colors; handle: Color; ground: Picture; isRound?: boolean; hasDescriptions?: boolean };

const variant = (name: string, { colors, handle, ground, isRound, hasDescriptions }: Look) =>
  design({
    name: 'Xerv',
    variant: name,
    shows: 'Candlestick charts and a stack of lessons',
    colors,
    pages: {
      home: {
        fixed: 2,
        sections: [
          { kind: 'top', title: 'Xerv', logo: { glyph: 'pulse', isRound }, heading: 'Welcome!' },
          {
            kind: 'tabs',
            as: 'line',
            scrolls: true,
            tabs: {
              Charts: charts,
              Learning: [
                {
                  kind: 'stack',
                  handle,
                  opens: 'video',
                  items: asCards(money, ({ seconds, about }) => ({
                    progress: 50,
                    lines: [clock(length(seconds))],
                    about: hasDescriptions ? about : undefined,
                  })),
                },
              ],
            },
          },
        ],
      },
      profile: panelProfile(ground),
    },
  });

const greys: Hex[] = ['#c9ccd3', '#b4c0cf', '#d3cbc2', '#b9c9c2', '#cbc2d3', '#bcbfc6', '#d0d0bf'];

export const xerv = [
  variant('Purple', {
    colors: { page: '#ffffff', surface: '#ffffff', band: '#ffffff', accent: '#6a2fc2' },
    handle: '#808080',
    ground: 'city',
  }),
  variant('Grey', {
    colors: { page: '#ececee', surface: '#ffffff', band: '#ececee', accent: '#000000', cycle: greys },
    handle: '#ffffff',
    ground: 'candles',
    isRound: true,
    hasDescriptions: true,
  }),
  variant('Yellow', {
    colors: { page: '#ffe98a', surface: '#ffffff', band: '#ffe98a', accent: '#000000' },
    handle: '#000000',
    ground: 'hills',
  }),
];
