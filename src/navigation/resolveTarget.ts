import { type Target, target } from './rootNavigation';

/** Where each kind of channel and group opens. */
export const chatScreens = {
  BroadcastChannel: 'ChannelChat',
  BroadcastChannelPaid: 'ChannelChat',
  Groups: 'GroupChat',
  GroupsPaid: 'GroupChat',
} as const;

const chatTypes = [
  ['jcp', 'BroadcastChannelPaid'],
  ['jc', 'BroadcastChannel'],
  ['jgp', 'GroupsPaid'],
  ['jg', 'Groups'],
] as const;

/** The chat type that a link prefix such as "host/jcp/" names, if any. */
export const chatTypeOf = (prefix = '') => chatTypes.find(([segment]) => prefix.split('/').includes(segment))?.[1];

/** Opens a chat by its id, or else by its link's reference code. */
const chat = (channelType: keyof typeof chatScreens) => (refID?: string, channelID?: string) =>
  target(chatScreens[channelType], channelID ? { channelID, channelType } : { refID, channelType });

const automationGroup = (refCode?: string) => target('AutomationGroupSingleDetailedPage', { refCode });

const targets = {
  jcp: chat('BroadcastChannelPaid'),
  jgp: chat('GroupsPaid'),
  jc: chat('BroadcastChannel'),
  jg: chat('Groups'),
  courses: (refCode, _id) => target('CoursePreview', { refCode, _id }),
  webinar: (refCode) => target('WebinarSingleDetailedPage', { refCode }),
  cohort: (refCode) => target('Cohort', { refCode }),
  events: (refCode, itemId) => target('SingleEvent', { refCode, itemId }),
  g: automationGroup,
  a: automationGroup,
  lm: (refCode) => target('SingleLockedMessage', { refCode }),
  lg: (ref_code) => target('SingleFreeProduct', { ref_code }),
  service: (_code, id) => target('SingleDetailedService', { id }),
  profile: (userID) => target('Profile', { userID }),
  post: (activity_id) =>
    target('CommentsScreen', { fromReport: true, reloadFeedRequired: true, currentItem: { activity_id } }),
} satisfies Record<string, (code?: string, id?: string) => Target>;

export type LinkType = keyof typeof targets;

/** Returns the route and params for a link's type and code. */
export const resolveTarget = (type: LinkType, code?: string, id?: string): Target => targets[type](code, id);

const everywhere: readonly LinkType[] = ['jcp', 'jgp', 'jc', 'jg', 'courses', 'webinar', 'cohort', 'events'];

const oneOf =
  (types: readonly string[]) =>
  (type: string): type is LinkType =>
    types.includes(type);

/** Types used in offerings' share links and push notifications. */
export const isOfferingType = oneOf([...everywhere, 'g', 'lm', 'lg', 'service']);

/** Types used in web links that open the app. */
export const isWebLinkType = oneOf([...everywhere, 'a', 'profile', 'post']);
