// The sample community's drawings in media/, by name. media/picture.jpg is for tests only.

const drawing = (name: string) => `/media/${name}.webp`;

export const LOGO = drawing('logo');
export const COIN = drawing('coin');

export type Subject =
  | 'bank'
  | 'cards'
  | 'careers'
  | 'coffee'
  | 'crypto'
  | 'founders'
  | 'funds'
  | 'gold'
  | 'growth'
  | 'insurance'
  | 'live'
  | 'markets'
  | 'meetup'
  | 'membership'
  | 'property'
  | 'reading'
  | 'retirement'
  | 'savings'
  | 'students'
  | 'talk'
  | 'taxes'
  | 'trail'
  | 'world';

/** 960 × 540, without a title. The subject is centred, so a cover also works cropped to a square or a circle. */
export const cover = (subject: Subject) => drawing(`cover-${subject}`);

/** 192 × 192: the middle of a cover, for a logo that is shown uncropped. */
export const badge = (subject: Subject) => drawing(`badge-${subject}`);

export type Topic = 'banks' | 'changes' | 'filing' | 'picks' | 'portfolio' | 'reserve' | 'start';

/** 720 × 1000: a page of notes, for the content that a creator sells or gives away. */
export const handout = (topic: Topic) => drawing(`handout-${topic}`);

export type Face =
  'asha' | 'farhan' | 'ishaan' | 'kabir' | 'leela' | 'meera' | 'nisha' | 'omar' | 'rohan' | 'sana' | 'tara' | 'vikram';

/** 360 × 360. */
export const portrait = (face: Face) => drawing(`portrait-${face}`);

/** 16:9, with a headline and a button. */
export const banner = (name: 'course' | 'guidelines') => drawing(`banner-${name}`);

/** 240 × 240, for the feed's shortcuts. */
export const shortcut = (name: 'calculator' | 'events' | 'forum' | 'jobs' | 'news') => drawing(`shortcut-${name}`);
