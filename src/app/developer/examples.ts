import { buildSettings } from '@/platform/buildValues';
import type { Push, PushPayload } from '@/platform/notificationTypes';

type Example = Omit<Push, 'sentTime'>;

const chat = (data: PushPayload): Example => ({ data });

const ofCommunity = (redirection_type: string, title: string, body: string, data: PushPayload = {}): Example => ({
  title,
  body,
  data: { is_community: 'true', redirection_type, ...data },
});

/** Only for those who review reports. */
export const reportExamples = {
  'Reported post': ofCommunity('reported-post', 'Reported post', 'A member reported a post'),
  'Reported comment': ofCommunity('reported-comment', 'Reported comment', 'A member reported a comment'),
};

/** Opens only on the domain of the community's coaching tab. */
export const coachingExample = (tmDomain: string) =>
  ofCommunity('path', 'Your plan is ready', 'See what comes next', {
    type: 'devadave',
    tmDomain,
    redirection_path: 'plans',
  });

/** One push of each kind that the backend sends to everybody. The ids are the sample community's. */
export const examples: Record<string, Example> = {
  'Group message': chat({
    zove_channelID: 'group-free',
    zove_channelType: 'Groups',
    zove_channelName: 'Investors lounge',
    msgSenderID: 'member-moderator',
    nt: 'Investors lounge',
    nm: 'Meera: Who is coming on Friday?',
  }),
  'Channel message': chat({
    zove_channelID: 'channel-public',
    zove_channelType: 'BroadcastChannel',
    zove_channelName: 'Market notes',
    nt: 'Market notes',
    nm: 'The week in five charts',
  }),
  'Direct message': chat({
    zove_channelID: 'direct-paid',
    zove_channelType: 'messaging',
    zove_channelName: 'Leela Kapadia',
    msgSenderID: 'member-paid',
    nt: 'Leela Kapadia',
    nm: 'Thank you!',
  }),
  Post: ofCommunity('activity', 'New comment', 'Meera commented on your post', {
    redirection_id: 'a2',
    redirection_ref_code: 'f2',
  }),
  'New member': ofCommunity('member-list', 'New member', 'Kabir joined the community'),
  'Web page': ofCommunity('url', 'Our new site', 'Have a look', {
    redirection_url: `${buildSettings.apiUrl}/pages/address`,
  }),
  Lesson: ofCommunity('Events', 'Live class', 'Your cohort meets today', {
    is_lms_course: 'true',
    lms_data: '{"course_ref_code":"stock-picking","module_id":"picking-value","content_obj_id":"picking-value-3"}',
  }),
  Event: ofCommunity('Events', 'See you tomorrow', 'The meetup begins at 6 pm', {
    offline_event: 'true',
    _id: 'event-pune',
  }),
  Webinar: ofCommunity('Events', 'Starting soon', 'The webinar begins in 10 minutes', { _id: 'webinar-opening-bell' }),
  Offering: ofCommunity('offering', 'New course', 'Learn to read a balance sheet', {
    url_prefix: 'community.example/courses',
    slug: 'balance-sheet',
    offering_id: 'course-balance-sheet',
  }),
};
