import type { Push, PushPayload } from '@/platform/notificationTypes';

type Example = Omit<Push, 'sentTime'>;

const chat = (data: PushPayload): Example => ({ data });

const ofCommunity = (redirection_type: string, title: string, body: string, data: PushPayload = {}): Example => ({
  title,
  body,
  data: { is_community: 'true', redirection_type, ...data },
});

/** One push of each kind that the backend sends. */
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
    zove_channelID: 'direct-moderator',
    zove_channelType: 'messaging',
    zove_channelName: 'Meera Joshi',
    msgSenderID: 'member-moderator',
    nt: 'Meera Joshi',
    nm: 'Thank you!',
  }),
  Post: ofCommunity('activity', 'New comment', 'Meera commented on your post', {
    redirection_id: 'post-1',
    redirection_ref_code: 'post-1',
  }),
  'New member': ofCommunity('member-list', 'New member', 'Kabir joined the community'),
  'Reported post': ofCommunity('reported-post', 'Reported post', 'A member reported a post'),
  'Reported comment': ofCommunity('reported-comment', 'Reported comment', 'A member reported a comment'),
  Coaching: ofCommunity('path', 'Your plan is ready', 'See what comes next', {
    type: 'devadave',
    tmDomain: 'coach.localhost',
    redirection_path: 'plans',
  }),
  'Web page': ofCommunity('url', 'Our new site', 'Have a look', { redirection_url: 'https://community.example' }),
  Lesson: ofCommunity('Events', 'A new lesson', 'Lesson 3 is open', {
    is_lms_course: 'true',
    lms_data: '{"course_ref_code":"course-1","module_id":"module-1","content_obj_id":"lesson-3"}',
  }),
  Event: ofCommunity('Events', 'See you tomorrow', 'The meetup begins at 6 pm', {
    offline_event: 'true',
    _id: 'event-1',
  }),
  Webinar: ofCommunity('Events', 'Starting soon', 'The webinar begins in 10 minutes', { _id: 'webinar-opening-bell' }),
  Offering: ofCommunity('offering', 'New course', 'Learn to read a balance sheet', {
    url_prefix: 'community.example/courses',
    slug: 'balance-sheet',
    offering_id: 'course-balance-sheet',
  }),
};
