// The two invented people, and the profile layouts that several designs share.
import type { Color, Glyph, Line, Page, Picture } from '../design';
import { body, label, rule } from './parts';

const MAIL = 'anika@sample.example';

export const anika = { picture: 'anika' as const, name: 'Anika Verlund', lines: [MAIL] };
export const joren = { picture: 'joren' as const, name: 'Joren Maddick', lines: ['joren@sample.example'] };

export const bio =
  'Designer by day, student by night. I take one course each season and share my notes with anyone who asks. Right now I am learning to photograph the hills around my town.';

export const jorenBio =
  'Teacher on weekdays, beginner at weekends. I write down what I learn, so that the next person can start a little further along. Ask me about maps, bread or old cameras.';

export const about = body(bio, { isCentered: true });

export const networks = {
  facebook: { glyph: 'logo-facebook', color: '#3b5998', text: 'anika.sample' },
  linkedin: { glyph: 'logo-linkedin', color: '#0a66c2', text: 'anika-verlund-sample' },
  twitter: { glyph: 'logo-twitter', color: '#00acee', text: '@anika_sample' },
} satisfies Record<string, Line>;

/** A full-page picture with a translucent panel over its lower half. */
export const panelProfile = (picture: Picture): Page<never> => ({
  ground: { picture, veil: '#00000026' },
  sections: [
    { kind: 'top', height: 300 },
    {
      kind: 'panel',
      shape: 'sheet',
      fill: '#fffffff0',
      sections: [{ kind: 'person', ...anika, overlaps: true }, about],
    },
  ],
});

export const veiledProfile = (picture: Picture): Page<never> => ({
  ground: { picture, blur: 8, veil: '#ffffffcc' },
  sections: [{ kind: 'top', height: 200 }, { kind: 'person', ...anika }, about],
});

export const ringProfile = (ground: Picture, picture: Picture, promotion?: string): Page<never> => ({
  ground: { picture: ground, blur: 8, veil: '#ffffffcc' },
  sections: [
    { kind: 'top', title: 'My Profile', height: promotion ? undefined : 140 },
    ...(promotion
      ? [{ kind: 'panel' as const, shape: 'card' as const, fill: 'surface' as const, sections: [body(promotion)] }]
      : []),
    { kind: 'person', ...anika, picture, shape: 'ring', rows: [networks.linkedin] },
  ],
});

export const bandProfile = (fill: Color[]): Page<never> => ({
  sections: [
    {
      kind: 'panel',
      shape: 'header',
      fill,
      sections: [{ kind: 'top' }, { kind: 'person', name: joren.name, lines: joren.lines, place: 'left' }],
    },
    { kind: 'person', picture: 'joren', place: 'right', overlaps: true },
    body(jorenBio),
  ],
});

export const skyProfile: Page<never> = {
  ground: { fill: ['#f2faff', '#e3f4ff', '#d2ecfd', '#c0e3fa', '#aed9f6'] },
  sections: [
    { kind: 'top' },
    { kind: 'person', ...anika, place: 'beside', lines: ['Product designer'] },
    {
      kind: 'panel',
      shape: 'card',
      fill: '#ffffff',
      sections: [label('Email', { glyph: 'mail-outline' }), rule, body(MAIL)],
    },
  ],
};

export const labelledProfile = (glyph: Glyph): Page<never> => ({
  ground: { fill: '#ffffff' },
  sections: [
    { kind: 'top', logo: { glyph, size: 80, isLast: true } },
    {
      kind: 'person',
      picture: 'anika',
      shape: 'square',
      lines: [`Name: ${anika.name}`, 'Occupation: Product designer', 'Learning: Company analysis'],
    },
  ],
});
