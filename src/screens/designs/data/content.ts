// The invented courses, articles and questions that the designs share.
import { convertSecondsToHumanReadableFormat } from '@/lib/format/words';

import type { Item, Line, Picture } from '../design';

export type Course = Item & { picture: Picture; about: string; seconds: number; count: number; score: number };

const toCourses = (rows: [title: string, picture: Picture, about: string][]): Course[] =>
  rows.map(([title, picture, about], index) => ({
    id: title,
    title,
    picture,
    about,
    seconds: 7744 + ((index * 4271) % 9000),
    count: 4 + ((index * 3 + 2) % 5),
    score: [4.9, 3.8, 5, 4.2, 4.6, 4.4, 4.7][index % 7]!,
  }));

export const skills = toCourses([
  ['Photography in Daylight', 'camera', 'Frame, expose and edit with the camera you already own.'],
  ['Your First Ten Guitar Songs', 'guitar', 'Six chords, three strumming patterns and songs to play for friends.'],
  ['Weeknight Noodle Bowls', 'bowl', 'Broths, toppings and timing for dinner in half an hour.'],
  ['Build a Website from Scratch', 'laptop', 'From an empty folder to a page that works on every phone.'],
  ['A Garden on Your Balcony', 'plant', 'Choose pots, soil and plants that suit the light you have.'],
  ['Reading the Night Sky', 'night', 'Find planets and constellations, with or without a telescope.'],
  ['Start Your Own Podcast', 'mic', 'Plan, record and publish a first season from a quiet room.'],
  ['Sailing for Beginners', 'sea', 'Wind, knots and right of way before your first day on the water.'],
  ['Landscapes in Watercolour', 'hills', 'Paint skies and distant hills with five colours and two brushes.'],
  ['Sketching the City', 'city', 'Perspective and quick lines for drawing streets on the spot.'],
  ['Remember What You Read', 'books', 'Notes and short reviews that make a book stay with you.'],
  ['Batting with Confidence', 'cricket', 'Grip, stance and footwork, with drills for the back yard.'],
  ['Grow a Small Business', 'growth', 'Find your first hundred customers and keep them.'],
  ['Charts Without Fear', 'candles', 'What lines, bars and candles say, and what they leave out.'],
  ['Portraits of Friends', 'camera', 'Put people at ease and find the light that suits them.'],
]);

export const money = toCourses([
  ['Investing from Zero', 'growth', 'Goals, time and risk: the three things to settle before you buy anything.'],
  ['Let Compounding Work', 'plant', 'Why small, regular amounts outgrow large, late ones.'],
  ['The Long View', 'hills', 'Stay calm through good years and bad with a one-page plan.'],
  ['Reading Candlesticks', 'candles', 'Open, high, low and close, and the patterns that they form.'],
  ['Riding the Trend', 'sea', 'Tell a trend from noise, and know when it has ended.'],
  ['Your Trading Journal', 'laptop', 'Record every decision and learn from your own numbers.'],
  ['Inside an Annual Report', 'books', 'The ten pages that matter, and how to read them in an hour.'],
  ['What Is a Company Worth?', 'city', 'Earnings, assets and cash flow, with worked examples.'],
  ['Spotting Quality Early', 'night', 'Signs of a lasting business, long before the headlines.'],
  ['Sizing a Position', 'growth', 'Decide how much to risk before you think about the gain.'],
]);

/** `count` courses, starting at `from` and wrapping around. */
export const pick = (from: number, count: number) => [...skills, ...skills].slice(from, from + count);

/** Cards that show a course's title and picture, and whatever `more` adds. */
export const asCards = <P = never>(courses: Course[], more?: (course: Course, index: number) => Partial<Item<P>>) =>
  courses.map((course, index): Item<P> => ({
    id: course.id,
    title: course.title,
    picture: course.picture,
    ...more?.(course, index),
  }));

/** The course behind a card, for a page that shows more than the card did. */
export const courseOf = ({ id }: Item) => [...skills, ...money].find((course) => course.id === id) ?? skills[0]!;

export const length = convertSecondsToHumanReadableFormat;

export const hoursAndMinutes = (seconds: number) => `${Math.floor(seconds / 3600)}h ${Math.floor(seconds / 60) % 60}m`;

export const clock = (text: string): Line => ({ glyph: 'time-outline', text });

export const progressAt = (index: number) => [82, 45, 67, 23, 90, 38, 56, 12, 74, 30, 61, 95][index % 12]!;

const steps = [
  ['Welcome and overview', 'What you will be able to do at the end'],
  ['What you need', 'A short list, and what can wait'],
  ['The basics', 'Three ideas that everything builds on'],
  ['A first exercise', 'Follow along at your own pace'],
  ['Common mistakes', 'How to spot them and put them right'],
  ['Building a routine', 'Twenty minutes a day are enough'],
  ['Going further', 'Techniques for when the basics sit'],
  ['A worked example', 'One project from start to finish'],
  ['Your questions', 'Answers to what students ask most'],
  ['Final project', 'Put it all together'],
  ['Where to go next', 'Reading and practice for the months ahead'],
] as const;

type Lesson = { title: string; summary: string; number: number; seconds: number; minutes: string; own: Picture };

/** A course's lessons. Each has the course's picture unless `more` replaces it, for example with `own`. */
export const lessonsOf = (course: Item, count: number, more?: (lesson: Lesson) => Partial<Item>): Item[] =>
  steps.slice(0, count).map(([title, summary], index) => {
    const seconds = 600 + ((index * 1270) % 3400);
    const minutes = `${Math.round(seconds / 60)} mins`;
    const lesson = { title, summary, number: index + 1, seconds, minutes, own: skills[index]!.picture };
    return { id: `${course.id}/${index + 1}`, title, picture: course.picture, ...more?.(lesson) };
  });

export const titled = (titles: string[], more: (index: number) => Partial<Item>): Item[] =>
  titles.map((title, index) => ({ id: title, title, ...more(index) }));

export const articles = toCourses([
  [
    'Why twenty minutes a day beats a long weekend',
    'books',
    'Short sessions give your memory time to settle between them.',
  ],
  [
    'A town that turned its roofs into gardens',
    'plant',
    'Four hundred households now grow herbs above their kitchens.',
  ],
  [
    'The club that meets only after midnight',
    'night',
    'Amateur stargazers have mapped every dark field in their valley.',
  ],
  ['Students build a library app in nine days', 'laptop', 'It started as homework and now lends two thousand books.'],
  ['Harbour school launches its first boat', 'sea', 'Pupils spent two winters building it by hand.'],
  ['Street choir records its first album', 'mic', 'Thirty neighbours, one microphone and a borrowed hall.'],
  ['Old town opens a mile-long sketch trail', 'city', 'Twelve benches mark the views most worth drawing.'],
  ['Village side wins on the last ball', 'cricket', 'Its youngest player hit the four runs that it needed.'],
  ['A kitchen where everybody teaches one dish', 'bowl', 'The shared recipe book has reached a hundred pages.'],
  [
    'One hill, photographed every day for a year',
    'hills',
    'The pictures show how slowly, and how much, light changes.',
  ],
]);

export const questions = [
  {
    question: 'Which helps more: rereading your notes or testing yourself?',
    answer: 'Testing yourself. Recalling something strengthens the memory far more than seeing it again.',
  },
  {
    question: 'When should you review a new lesson for the first time?',
    answer: 'Within a day. After that, leave a longer gap before each review.',
  },
  {
    question: 'What should you do when an exercise feels too hard?',
    answer: 'Split it up. Practise the hardest step slowly by itself, then put it back in its place.',
  },
];
