import type { ProfilePurchaseItem, PurchaseKind } from '../../src/api/community/profile';
import { COIN, cover, type Face, type Subject } from '../pictures';
import { inDays } from '../time';
import { cast } from './cast';
import { CROWD } from './crowd';
import type { Profile } from './members';

export const bareProfile = (): Profile => ({ joined_community_at: inDays(0) });

const profile = (city: string, days: number, score: number): Profile => ({
  address: { location: `${city}, India` },
  joined_community_at: inDays(-days),
  last_seen: inDays(-(days % 4)),
  score,
  coin_details: { name: 'Coins', image: COIN },
});

const CITIES = ['Mumbai', 'Pune', 'Bengaluru', 'Delhi', 'Chennai', 'Hyderabad', 'Kolkata', 'Jaipur', 'Kochi'];

/** The community grows faster lately: the last 23 joined within a week. */
export function crowdProfile(index: number) {
  const place = CROWD.length - index;
  const days = Math.max(place * 0.3, (place - 21) * 2.7);
  return profile(CITIES[index % CITIES.length]!, days, ((index * 37) % 90) * 10);
}

const ABOUT: Record<Face, [city: string, days: number, score: number, interests: string[], description: string]> = {
  ishaan: [
    'Mumbai',
    1500,
    9860,
    ['Investing', 'Mutual funds', 'Taxes'],
    'Twelve years as an equity analyst. Now I explain money in plain words, live every Saturday. No tips, no targets.',
  ],
  meera: [
    'Pune',
    820,
    4210,
    ['Taxes', 'Mutual funds'],
    'Chartered accountant, and the one who keeps this place tidy. My tax notes are at https://example.com/notes.',
  ],
  kabir: [
    'Pune',
    400,
    1540,
    ['Investing', 'Budgeting', 'Long walks'],
    'Software tester. Started a SIP with my first salary and am saving for a flat near the hills.',
  ],
  tara: [
    'Kochi',
    510,
    2780,
    ['Careers', 'Budgeting'],
    'I run the meet-ups and the job board. No question is too basic.',
  ],
  asha: [
    'Bengaluru',
    760,
    5120,
    ['Investing', 'Real estate'],
    'Thirty years in the family textile business. Reads annual reports for fun, footnotes first.',
  ],
  rohan: ['Ahmedabad', 230, 1180, ['Trading', 'Crypto'], 'Product designer, debt-free at last. Learning to sit still.'],
  vikram: ['Chandigarh', 60, 90, ['Trading'], 'Full-time trader. Charts before breakfast.'],
  leela: [
    'Mumbai',
    340,
    2330,
    ['Mutual funds', 'Real estate', 'Taxes'],
    'Dentist with my own clinic. I would like work to be optional at fifty.',
  ],
  omar: ['Hyderabad', 1400, 260, ['Budgeting', 'Careers'], 'Civil engineer. Mostly here to read.'],
  nisha: ['Delhi', 600, 1960, ['Real estate', 'Investing'], 'Architect. I design homes and still rent mine.'],
  farhan: ['Lucknow', 380, 1420, ['Mutual funds'], 'Maths teacher, six years from my pension.'],
  sana: ['Chennai', 290, 990, ['Budgeting', 'Taxes'], 'I run a bakery, and finally pay myself a salary.'],
};

export function castProfile(face: Face): Profile {
  const [city, days, score, interests, description] = ABOUT[face];
  return {
    ...profile(city, days, score),
    description,
    interests: [...interests],
    social_links: [
      { type: 'instagram', url: `instagram.com/${face}` },
      { type: 'twitter', url: `https://twitter.com/${face}` },
      { type: 'facebook', url: null },
      { type: 'web', url: 'https://example.com' },
      { type: 'whatsapp', url: 'https://wa.me/915550000099' },
    ],
    ...(face === 'kabir' && {
      address: { location: 'Pune, India', full_address: '12 Laxmi Road' },
      user_cv: '/media/document.pdf',
    }),
  };
}

const bought = (title: string, daysAgo: number, more: Partial<ProfilePurchaseItem> = {}): ProfilePurchaseItem => ({
  title,
  createdAt: inDays(-daysAgo),
  ...more,
});

const logo = (subject: Subject) => ({ assets: { logo: cover(subject) } });

/** By member id. */
export type Purchases = Partial<Record<string, Partial<Record<PurchaseKind, ProfilePurchaseItem[]>>>>;

export const samplePurchases = (): Purchases => ({
  [cast.kabir]: {
    ship: [
      bought('Home buyer’s kit', 30, { actual_expiry_on: inDays(150), ...logo('property') }),
      bought('First steps', 390, { is_lifetime: true, ...logo('savings') }),
      bought('The tax season', 86, { actual_expiry_on: inDays(4.2), ...logo('taxes') }),
      bought('Last winter', 368, { actual_expiry_on: inDays(-3), ...logo('trail') }),
    ],
    course: [
      bought('Reading a balance sheet without falling asleep over it, in twelve evenings', 88, {
        actual_expiry_on: inDays(1.9),
      }),
      bought('Rent or buy', 30),
    ],
    channel: [
      bought('Portfolio letters', 325, { type: 'zove_channel', end_at: inDays(40) }),
      bought('Inner circle', 12, { type: 'zove_group', end_at: inDays(18) }),
    ],
  },
  [cast.leela]: {
    ship: [bought('Everything for a year', 165, { actual_expiry_on: inDays(200), ...logo('membership') })],
    course: [bought('Options from the ground up', 21, { actual_expiry_on: inDays(344) })],
    channel: [
      bought('Morning calls', 165, { type: 'zove_channel', end_at: inDays(200) }),
      bought('Portfolio letters', 165, { type: 'zove_channel', end_at: inDays(200) }),
      bought('Inner circle', 165, { type: 'zove_group', end_at: inDays(200) }),
      bought('Traders after hours', 165, { type: 'zove_group', end_at: inDays(200) }),
    ],
  },
  [cast.asha]: { channel: [bought('Inner circle', 200, { type: 'zove_group', end_at: inDays(165) })] },
});
