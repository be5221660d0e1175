import type { CommunityHomeTabs, CommunityRoutes } from '../../src/navigation/params/community';
import type { Visits } from './visit';

export const communityVisits = {
  NotificationCenter: { shows: 'Leela Kapadia' },

  Communities: { shows: 'Market notes' },
  Landing: { shows: 'Welcome Ishaan' },
  UserLandingPage: { shows: 'Long-term investing' },

  CommunityForm: { shows: 'Create Communities' },
  CommunityAddPicture: { shows: 'logo for your community' },
  CommunityName: { shows: 'Enter community name' },
  CommunityDescribeSelf: { shows: 'IPO Analysis' },
  CommunityPaid: { shows: 'Make this a paid community' },
  CommunitySubscription: { shows: 'Select Subscription Type' },
  CommWhoCanJoin: { shows: 'On request' },
  CommunityQuestions: { shows: 'What do you do professionally?' },
  CommunityNotify: { shows: 'Maybe Later' },
  CommunityStartReady: { shows: 'Is ready!' },
  CommunityFirstTimeFeed: { shows: 'posts will appear here' },

  CommunityProfile: { shows: 'Mutual Funds' },
  CommunityGuidelines: [{ shows: 'Enter Community guidelines' }, { as: 'reader', shows: 'Be kind.' }],
  AddFeed: [
    { shows: 'Enable Events plug-in.' },
    { params: { item: { id: 'space-markets' } }, shows: 'What moved today' },
  ],

  CommunitySettings: { shows: 'Enable user chat support.' },
  ModeratorSettings: { shows: 'Edit the guidelines' },
  AsstModeratorSettings: { shows: 'See the member list' },

  CommMembers: [{ shows: 'Tax helper' }, { as: 'reader', shows: 'Joined On' }],
  BlockedMembers: { shows: '25 members blocked' },
  MiscSettings: { shows: 'Decrease App limit' },

  AddNewBanner: [
    { params: ({ feed }) => ({ data: feed.banners }), shows: 'Uploaded banners' },
    { params: ({ feed }) => ({ editBanner: feed.banners[0] }), shows: 'Options from the ground up' },
  ],
  SortBanner: [
    { params: { spaceToOrder: { space_id: 'space-markets' } }, shows: 'Course: Options from the ground up' },
    { shows: 'No Banners' },
  ],
  CommNotificationSettings: { shows: 'Everything for a year' },

  LeaderBoard: [
    { as: 'reader', shows: 'Asha' },
    { as: 'reader', state: 'xpLeaderboard', shows: 'Percentile' },
  ],
  LBSettings: { shows: 'Give the best answer' },

  TestimonialsList: { as: 'reader', shows: 'Nisha Verma' },
  TestimonialForm: { as: 'reader', shows: 'Select Testimonial Format' },
  TestimonialSubmissions: [{ shows: 'Approved on' }, { params: { fromNotification: true }, shows: 'Reject' }],
} satisfies Visits<CommunityRoutes>;

export const communityHomeTabVisits = {
  Communities: { shows: 'Market notes' },
} satisfies Visits<CommunityHomeTabs>;
