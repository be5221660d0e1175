import { design } from '../design';
import { skills, titled } from './content';
import { banner, body, heading } from './parts';
import { anika, networks } from './profiles';

const introduction =
  'Hi, I am Anika. Every week I sit down with somebody who learned a craft late in life, and we talk about false starts, small wins and what kept them going.';

const episodes = titled(
  [
    ...['The photographer who began at sixty', 'Three chords and a stage', 'From spreadsheets to soup'],
    ...['Learning to code on the night bus', 'A jungle on the ninth floor', 'Staying up for the stars'],
    ...[
      'Finding your radio voice',
      'Alone across the bay',
      'Painting the same hill twice',
      'A sketchbook for every street',
    ],
  ],
  (index) => ({ picture: skills[index]!.picture }),
);

export const gliv = design({
  name: 'Gliv',
  shows: 'A podcast with its episodes',
  colors: { page: '#ffffff', surface: '#fff0ec', band: '#b9314f', accent: '#b9314f' },
  pages: {
    home: {
      sections: [
        {
          kind: 'top',
          title: 'Gliv',
          isCentered: true,
          logo: { glyph: 'mic', isRound: true },
          person: { picture: 'anika' },
          opens: 'profile',
        },
        body(introduction),
        {
          kind: 'panel',
          shape: 'sheet',
          fill: 'surface',
          sections: [
            heading('Podcasts Collection'),
            {
              kind: 'cards',
              as: 'column',
              card: 'beside',
              size: [40, 45],
              fill: '#ffdcd3',
              showsPlay: true,
              end: 'chevron-forward',
              items: episodes,
              opens: 'course',
            },
          ],
        },
      ],
    },
    profile: {
      ground: { picture: 'hills', veil: '#00000040' },
      sections: [
        { kind: 'top' },
        { kind: 'person', picture: 'anika', shape: 'wide' },
        {
          kind: 'panel',
          shape: 'sheet',
          fill: '#ffffffe0',
          sections: [
            {
              kind: 'person',
              rows: [
                { glyph: 'person', text: anika.name },
                { glyph: 'calendar', text: '14 June 1991' },
                { glyph: 'call', text: '555 0100 142' },
                { glyph: 'mail', text: anika.lines[0] },
                { ...networks.linkedin, color: 'accent' },
              ],
            },
          ],
        },
      ],
    },
    course: (episode) => ({
      fixed: 1,
      sections: [
        { kind: 'top', title: episode.title, fill: 'band' },
        { ...banner(episode, 400), showsPlay: true, opens: 'video' },
        body(introduction),
      ],
    }),
  },
});
