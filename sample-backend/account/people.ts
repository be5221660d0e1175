import type { ProfilePurchaseItem, PurchaseKind } from '../../src/api/community/profile';
import type { Profile } from './members';

const DAY = 86_400_000;

const day = (offset: number) => new Date(Date.now() + offset * DAY).toISOString();

export const bareProfile = (): Profile => ({ joined_community_at: day(0) });

export const sampleProfile = (name: string): Profile => ({
  description:
    'Reads annual reports for fun, and writes about the best ones at https://example.com/notes. ' +
    'Ask about index funds, rents and the price of bread.',
  interests: ['Investing', 'Budgeting', 'Long walks'],
  social_links: [
    { type: 'instagram', url: `instagram.com/${name.toLowerCase()}` },
    { type: 'twitter', url: `https://twitter.com/${name.toLowerCase()}` },
    { type: 'facebook', url: null },
    { type: 'web', url: 'https://example.com' },
    { type: 'whatsapp', url: 'https://wa.me/915550000099' },
  ],
  address: { location: 'Pune, India', full_address: '12 Laxmi Road' },
  joined_community_at: day(-400),
  last_seen: day(-1),
  score: 1540,
  coin_details: { name: 'Coins', image: '/media/picture.jpg' },
  user_cv: '/media/document.pdf',
});

const offering = (title: string, more: Partial<ProfilePurchaseItem>): ProfilePurchaseItem => ({
  title,
  createdAt: day(-30),
  ...more,
});

export const samplePurchases = (): Record<PurchaseKind, ProfilePurchaseItem[]> => ({
  ship: [
    offering('Everything for a year', { actual_expiry_on: day(200), assets: { logo: '/media/picture.jpg' } }),
    offering('First steps', { is_lifetime: true, assets: {} }),
    offering('The tax season', { actual_expiry_on: day(4.2) }),
    offering('Last winter', { actual_expiry_on: day(-3) }),
  ],
  course: [
    offering('Reading a balance sheet without falling asleep over it, in twelve evenings', {
      actual_expiry_on: day(1.9),
    }),
    offering('Rent or buy', {}),
  ],
  channel: [
    offering('Market notes', { type: 'zove_channel', end_at: day(40) }),
    offering('Traders after hours', { type: 'telegram_group' }),
  ],
});
