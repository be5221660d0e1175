import { design } from '../design';
import { articles, asCards, pick, progressAt } from './content';
import { readingPage } from './parts';
import { panelProfile } from './profiles';

const viewsAt = (index: number) => 180 + ((index * 437) % 2100);

export const oltz = design({
  name: 'Oltz',
  shows: 'Classes and news with likes, sliding in',
  colors: { page: '#f1f2fa', surface: '#2d3170', band: '#22255a', accent: '#5a60c8' },
  pages: {
    home: {
      enters: 'slide',
      sections: [
        {
          kind: 'top',
          title: 'Oltz',
          logo: { glyph: 'planet', isRound: true },
          heading: 'Hi, Welcome!',
          isCentered: true,
          fill: 'band',
          height: 170,
          edge: 'round',
        },
        {
          kind: 'tabs',
          as: 'pills',
          glyphs: ['tv-outline', 'tv-outline'],
          tabs: {
            Classes: [
              {
                kind: 'cards',
                as: 'column',
                card: 'bar',
                fill: ['surface', '#4a4fae'],
                title: 'flag',
                like: 'like',
                action: { label: 'Play Video', as: 'pill' },
                items: asCards(pick(0, 12), (_, index) => ({
                  progress: progressAt(index),
                  lines: [`Views: ${viewsAt(index)}`],
                })),
                opens: 'video',
              },
            ],
            News: [
              {
                kind: 'cards',
                as: 'column',
                card: 'picture',
                size: [0, 150],
                fill: 'surface',
                title: 'above',
                like: 'Like',
                items: asCards(articles, ({ about }, index) => ({ about, lines: [`views: ${viewsAt(index + 3)}`] })),
                opens: 'reading',
              },
            ],
          },
        },
      ],
    },
    profile: panelProfile('night'),
    reading: readingPage,
  },
});
