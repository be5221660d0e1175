import { getOrdinal } from '@/lib/format/words';

import { design, type Section } from '../design';
import { prices } from '../prices';
import { asCards, clock, length, money } from './content';
import { heading, rule } from './parts';
import { veiledProfile } from './profiles';

const chart = (day: number): Section<never> => ({
  kind: 'chart',
  as: 'area',
  captions: [`Stock Data for Mar ${getOrdinal(day)} 2025`, 'X-axis = Time (5 mins interval)', 'Y-axis = Rupees'],
  series: { [`March ${day}`]: prices(day, 12, 30) },
  height: 180,
});

export const traskon = design({
  name: 'Traskon',
  shows: 'A deck of overlapping lessons, and area charts',
  colors: {
    page: '#000000',
    surface: '#1b1b1b',
    band: '#f4f1ea',
    accent: '#1b1b1b',
    cycle: ['#ffb454', '#6fd3c1', '#ff9aa8', '#9db7ff'],
  },
  pages: {
    home: {
      sections: [
        {
          kind: 'top',
          title: 'Traskon',
          logo: { glyph: 'trending-up' },
          person: { picture: 'anika' },
          opens: 'profile',
          heading: 'Welcome Back!',
          fill: 'band',
          edge: 'round',
        },
        heading('Explore Courses'),
        {
          kind: 'deck',
          items: asCards(money, ({ seconds }) => ({ progress: 86, lines: [clock(length(seconds))] })),
          opens: 'video',
        },
        heading('Check Stocks'),
        chart(12),
        rule,
        chart(11),
        rule,
        chart(10),
      ],
    },
    profile: veiledProfile('growth'),
  },
});
