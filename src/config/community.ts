type View = {
  label: string;
  value: string;
  path: string;
  onlyOwner?: boolean;
  onlyUser?: boolean;
  isSidebarCollapsed?: boolean;
};

const view = (label: string, path: string, who: Omit<View, 'label' | 'value' | 'path'>): View => ({
  label,
  value: path,
  path,
  ...who,
});

export const COMMUNITY_VIEW = {
  FEED: { ...view('Feed', 'feed', { onlyOwner: false, onlyUser: false }), path: '' },
  CHAT: view('Chat', 'chat', { onlyOwner: false, onlyUser: false }),
  OFFERINGS: view('Offerings', 'offerings', { onlyOwner: false, onlyUser: true }),
  PRODUCTS: view('Products', 'products', { onlyOwner: true, onlyUser: false, isSidebarCollapsed: true }),
  PURCHASES: view('Purchases', 'purchases', { onlyOwner: false, onlyUser: true }),
  NOTIFICATIONS: view('Notifications', 'notifications', { onlyOwner: false, onlyUser: false }),
  SETTINGS: view('Settings', 'settings', { onlyOwner: false, onlyUser: false, isSidebarCollapsed: true }),
  PROFILE: view('Profile', 'profile', { onlyOwner: false, onlyUser: false }),
  COMMUNITY_PROFILE: view('Community Profile', 'community-profile', { onlyOwner: true }),
  DASHBOARD: view('Dashboard', 'dashboard', { onlyOwner: true, onlyUser: false }),
  BROADCAST: view('Broadcast', 'broadcast', { onlyOwner: true, onlyUser: false }),
} as const;

export const COMMUNITY_TYPE = { FREE: 'FREE', PAID: 'PAID' } as const;

/** Kinds of offering that a post can promote. */
export const POST_UP_SELLING_TYPES = {
  TELEGRAM_CHANNEL: 'telegram_channel',
  TELEGRAM_GROUP: 'telegram_group',
  WHATSAPP_GROUP: 'whatsapp_group',
  ZOVE_CHANNEL: 'zove_channel',
  ZOVE_GROUP: 'zove_group',
  COURSE: 'course',
  WEBINAR: 'webinar',
  ONE_V_ONE: '1v1',
} as const;

export const POST_TYPES = {
  TEXT: 'text',
  QNA: 'qna',
  POLL: 'poll',
  LOCKED_MESSAGE: 'locked_message',
  IMAGE: 'image',
  VIDEO: 'video',
  DOCUMENT: 'document',
  AUDIO: 'audio',
} as const;

export const COMMUNITY_OTHER_VIEWS = {
  PROFILE: { label: 'My Profile', path: 'profile' },
  COMMUNITY_PROFILE: { label: 'Community Profile', path: 'community-profile', onlyOwner: true },
  DASHBOARD: { label: 'Dashboard', path: 'dashboard', onlyOwner: true },
  SETTINGS: { label: 'Settings', path: 'settings', onlyOwner: true },
  SUPPORT: { label: 'Support', path: 'support' },
} as const;

export const SETTINGS_VIEW = {
  MEMBER_SETTINGS: { label: 'Member list', path: 'member-list' },
  REPORTED_POSTS: { label: 'Reported posts', path: 'reported-posts' },
  REPORTED_COMMENTS: { label: 'Reported comments', path: 'reported-comments' },
  BLOCKED_MEMBERS: { label: 'Blocked members', path: 'blocked-members' },
} as const;

/** The `type` of an entry in a post's menu. */
export const POST_ACTIONS = {
  EDIT: 'edit',
  DELETE: 'delete',
  PIN_POST: 'pin',
  UNPIN_POST: 'unpin',
  TURN_OFF_COMMENTS: 'turn_off_comments',
  TURN_ON_COMMENTS: 'turn_on_comments',
  REPORT: 'report',
  REPORTED: 'reported',
  BLOCK_USER: 'block',
  UNBLOCK_USER: 'unblock',
} as const;

export const SOCIAL_LINKS = {
  INSTAGRAM: 'instagram',
  FACEBOOK: 'facebook',
  TELEGRAM: 'telegram',
  WHATSAPP: 'whatsapp',
  TWITTER: 'twitter',
  YOUTUBE: 'youtube',
  WEB: 'web',
} as const;

/** Sections of the creator's products. */
export const MY_PRODUCTS = {
  GROUPS_AND_CHANNELS_ZOVE: { label: 'Groups and Channels', path: 'groupsandchannelsolvo' },
  ONE_V_ONE: { label: 'One on one', path: 'oneonone' },
  WEBINAR: { label: 'Webinar', path: 'webinar' },
  COURSE: { label: 'Course', path: 'course' },
  GROUPS_AND_CHANNELS: { label: 'WhatsApp and Telegram groups and channels', path: 'groupsandchannels' },
  LOCKED_MESSAGE: { label: 'Locked Messages', path: 'lockedmessages' },
} as const;

export const PAGINATION_LIMITS = 9;
