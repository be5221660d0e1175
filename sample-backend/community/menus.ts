// The community's tabs, feed shortcuts and side panel. They differ by feed space, so that every kind shows somewhere.
import type { BottomTab, SidePanelItem } from '../../src/api/records';
import type { Member } from '../account/members';
import { badge, COIN, cover, LOGO, shortcut } from '../pictures';
import { inSpace } from '../plugins/records';
import type { State } from '../state';

const tab = (value: string, label: string, more: Partial<BottomTab> = {}): BottomTab => ({ value, label, ...more });

const NETWORK = tab('network', 'Network');
const STORE = tab('premium', 'Store');

/** By space id. The other spaces have the network and the store. */
const MEMBER_TABS: Partial<Record<string, BottomTab[]>> = {
  'space-learning': [tab('offerings', 'Store'), tab('purchases', 'My courses')],
  'space-crypto': [STORE, tab('external', 'Prices', { external_url: '/pages/prices' })],
  'space-property': [NETWORK, tab('offerings', 'Store', { template_name: 'crestvane_offerings' })],
  'space-careers': [NETWORK, tab('premium', 'Academy', { show_purchases_offerings: true })],
};

const OWNER_TABS = [tab('products', 'Products'), tab('dashboard', 'Dashboard')];

const toScreen = (screenName: string, label: string, image_url: string) =>
  tab(screenName, label, { plugin: true, image_url, screenName });

const SHORTCUTS = [
  tab('events', 'Events', { plugin: true, image_url: shortcut('events') }),
  tab('news', 'News', { plugin: true, image_url: shortcut('news') }),
  tab('jobs', 'Jobs', { plugin: true, image_url: shortcut('jobs') }),
  tab('forum', 'Forum', { plugin: true, image_url: shortcut('forum') }),
  toScreen('EventsList', 'Meet-ups', cover('meetup')),
  tab('calculator', 'Calculator', { plugin: true, image_url: shortcut('calculator') }),
];

/** The events shortcut lists what the member has booked. */
const hasEvents = ({ events, webinars }: State, { id }: Member) =>
  events.some(({ registered }) => registered.includes(id)) || webinars.some(({ buyers }) => buyers.includes(id));

/** Leaves out the shortcuts to empty screens, except for those who fill them. */
function shortcutsIn(state: State, member: Member, spaceId: string) {
  if (member.role !== 'USER') return SHORTCUTS;
  const { news, jobs, forumPosts } = state;
  const isShown: Partial<Record<string, boolean>> = {
    events: hasEvents(state, member),
    news: inSpace(news, spaceId).length > 0,
    jobs: inSpace(jobs, spaceId).length > 0,
    forum: inSpace(forumPosts, spaceId).length > 0,
  };
  return SHORTCUTS.filter(({ value }) => isShown[value] ?? true);
}

const MEMBER_EXTRAS = [
  toScreen('Membership', 'Club benefits', badge('membership')),
  toScreen('Affiliate', 'Affiliate links', badge('growth')),
  toScreen('BrokerDetails', 'Your broker', badge('markets')),
];

const OWNER_EXTRAS = [
  toScreen('Membership', 'Club benefits', badge('membership')),
  toScreen('AddExclusiveContent', 'Exclusive content', badge('gold')),
  toScreen('CollaboratorIntroduction', 'Collaborate', badge('founders')),
  toScreen('GSTDetails', 'GST certificate', badge('taxes')),
  toScreen('Invoice', 'Invoicing', badge('bank')),
  toScreen('MyDashboard', 'My dashboard', badge('funds')),
];

/** Pressing the Money tab opens a web page, so its own screen needs the shortcut. */
const CLUB = [
  tab('moneyZovizodi', 'Money'),
  tab('ziredaTools', 'Tools'),
  toScreen('Money', 'Club offers', badge('savings')),
];

function tabsByRole(state: State, member: Member, spaceId: string) {
  const isOwner = member.role === 'ADMIN';
  if (spaceId === 'space-coffee') return isOwner ? [...OWNER_TABS, ...OWNER_EXTRAS] : [...CLUB, ...MEMBER_EXTRAS];
  const tabs = isOwner ? OWNER_TABS : (MEMBER_TABS[spaceId] ?? [NETWORK, STORE]);
  return [...tabs, ...shortcutsIn(state, member, spaceId)];
}

export function tabsOf(state: State, member: Member, spaceId = ''): BottomTab[] {
  if (state.tabs) return state.tabs;
  const { enabled_plugins = [] } = state.spaces.find(({ space_id }) => space_id === spaceId) ?? {};
  const tabs = [
    tab('feed', 'Feed'),
    tab('messages', 'Chats'),
    ...tabsByRole(state, member, spaceId),
    tab('testimonials', 'Testimonials', { plugin: true }),
    tab('profile', 'Profile'),
  ];
  return tabs.filter(({ value }) => !enabled_plugins.some(({ key, enabled }) => key === value && !enabled));
}

export const SIDE_PANEL: SidePanelItem[] = [
  { name: 'Invite a friend', key: 'referAndEarn', redirect: '', icon: COIN },
  { name: 'Help', key: 'helpCentre', redirect: '', icon: shortcut('forum') },
  { name: 'divider', key: '', redirect: '', icon: '' },
  { name: 'Bookmarks', key: 'bookmarks', redirect: 'BookmarkLists', icon: shortcut('jobs') },
  { name: 'Guidelines', key: 'guidelines', redirect: 'CommunityGuidelines', icon: shortcut('news') },
  { name: 'Club benefits', key: 'benefits', redirect: 'Membership', icon: '/media/club-badge.webp' },
  { name: 'My affiliate links', key: 'affiliate', redirect: 'Affiliate', icon: COIN },
  { name: 'Link your broker', key: 'broker', redirect: 'BrokerDetails', icon: shortcut('calculator') },
  { name: 'Members only', key: 'club', redirect: 'CoursePurchases', icon: LOGO, premium_user: true },
];
