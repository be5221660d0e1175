import { design } from '../design';
import { clock, length, progressAt, titled } from './content';
import { heading } from './parts';
import { veiledProfile } from './profiles';

const months = 'January February March April May June July August September October November December'.split(' ');

const grades = (month: number) =>
  [0, 1, 2, 3, 4].map((year) => {
    const value = (22 + year * 2 + ((month * 5 + year * year * 3) % 9)) / 10;
    return { label: String(2020 + year), open: value, high: value, low: value, close: value };
  });

const lessons = [
  ...[
    'Planning a study week',
    'Notes that you will reread',
    'Fractions and ratios',
    'Writing a clear essay',
    'Forces and motion',
  ],
  ...[
    'The living cell',
    'Reading old maps',
    'Chance and averages',
    'Revising with flash cards',
    'Staying calm in an exam',
  ],
];

export const vaxom = design({
  name: 'Vaxom',
  shows: 'A line chart by month, and lessons with progress',
  colors: {
    page: '#eaf5fc',
    surface: '#fffffff2',
    band: '#bfeaff',
    accent: '#1557a0',
    cycle: ['#ffa62b', '#3cc5ad', '#ff8093', '#7fa2ff', '#c48cff', '#86cf45'],
  },
  pages: {
    home: {
      ground: { picture: 'sea', blur: 3, veil: '#ffffff66' },
      sections: [
        { kind: 'top', title: 'Vaxom', logo: { glyph: 'library' }, person: { picture: 'anika' }, opens: 'profile' },
        {
          kind: 'panel',
          shape: 'card',
          fill: 'surface',
          sections: [
            {
              kind: 'chart',
              as: 'line',
              captions: [
                'Average GPA vs Year for every month',
                'X-axis = Year',
                'Y-Axis = Average GPA for selected month',
              ],
              series: Object.fromEntries(months.map((month, index) => [month, grades(index)])),
              height: 180,
            },
          ],
        },
        heading('Explore Courses'),
        {
          kind: 'cards',
          as: 'column',
          card: 'bar',
          fill: 'surface',
          items: titled(lessons, (index) => ({
            progress: progressAt(index),
            lines: [[clock(length(index % 2 ? 1325 : 870)), 'Press Card to Play Video']],
          })),
          opens: 'video',
        },
      ],
    },
    profile: veiledProfile('books'),
  },
});
