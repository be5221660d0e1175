import type { PushPayload } from '@/platform/notificationTypes';

const screen = { current: 'Feed', hasHome: true };
const opened: unknown[][] = [];
const open =
  (how: string) =>
  (...target: unknown[]) =>
    opened.push([how, ...target]);
/** Resolves once the member is in the community, unless it refuses them. */
const switchCommunity = jest.fn(async (commData: string) => {
  if (commData !== 'refusing') sessions().session.set({ member: 'me', commData });
});
const acknowledge = jest.fn();
const removeNotification = jest.fn(async () => {});

const sessions = () => require('../auth/session') as typeof import('../auth/session');
const signIn = () => sessions().session.set({ member: 'me', commData: '' });

/** Reloads the module as a single- or multi-community build. */
function load(isMultiCommunity = false) {
  jest.resetModules();
  jest.doMock('@/config/build', () => ({ ...jest.requireActual('@/config/build'), isMultiCommunity }));
  jest.doMock('@/api', () => ({ accountApi: { sendNotificationAcknowledgement: acknowledge } }));
  jest.doMock('./receive', () => ({ removeNotification }));
  jest.doMock('../community/switchCommunity', () => ({ switchCommunity }));
  jest.doMock('../links/openWhenReady', () => ({ openWhenReady: (run: () => void) => screen.hasHome && run() }));
  jest.doMock('../links/openPushedPage', () => ({ openPushedPage: open('page') }));
  jest.doMock('../links/offeringLinks', () => ({ redirectToScreenFromNotification: open('offering') }));
  jest.doMock('@/navigation/rootNavigation', () => ({
    navigate: open('navigate'),
    replace: open('replace'),
    currentRoute: () => screen.current,
  }));
  return (require('./redirect') as typeof import('./redirect')).handleNotificationRedirection;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  opened.length = 0;
  Object.assign(screen, { current: 'Feed', hasHome: true });
});
afterEach(() => jest.useRealTimers());

const press = load();

const ofCommunity = (redirection_type: string, data: PushPayload = {}) => ({
  is_community: 'true',
  redirection_type,
  ...data,
});
const post = { redirection_id: 'p', redirection_ref_code: 'f', space_id: 's' };
const postParams = {
  fromReport: true,
  reloadFeedRequired: true,
  notifSpaceId: 's',
  currentItem: { activity_id: 'p', foreign_id: 'f' },
};
const group = { channelID: 'g', redirectFromNotification: true, channelType: 'GroupsPaid' };
const offering = ofCommunity('url', { url_prefix: 'x/courses', slug: 'c' });

test.each<[string, PushPayload, ...unknown[]]>([
  ['Feed', ofCommunity('activity', post), 'navigate', 'CommentsScreen', postParams],
  ['CommentsScreen', ofCommunity('activity', post), 'replace', 'CommentsScreen', postParams],
  ['Feed', ofCommunity('member-list'), 'navigate', 'CommMembers'],
  ['CommMembers', ofCommunity('member-list')],
  [
    'Feed',
    ofCommunity('path', { type: 'devadave', tmDomain: 'd' }),
    'navigate',
    'DevaDaveWebView',
    { domain: 'd', redirection_path: '' },
  ],
  ['Feed', ofCommunity('url', { redirection_url: 'u' }), 'page', 'u', { auth: false, sells: false }],
  ['Feed', offering, 'offering', 'x/courses', offering],
  [
    'Feed',
    ofCommunity('Events', { is_lms_course: 'true', lms_data: '{"module_id":"m"}' }),
    'navigate',
    'LessonRedirection',
    { module_id: 'm' },
  ],
  ['Feed', ofCommunity('Events', { is_lms_course: 'true', lms_data: '{' })],
  ['Feed', ofCommunity('Events', { offline_event: 'true', _id: 'e' }), 'navigate', 'SingleEvent', { itemId: 'e' }],
  ['Feed', ofCommunity('Events', { _id: 'w' }), 'navigate', 'WebinarSingleDetailedPage', { id: 'w' }],
  ['Feed', { type: 'GroupsPaid', channelID: 'g' }, 'navigate', 'GroupChat', group],
  ['DirectChat', { zove_channelType: 'GroupsPaid', zove_channelID: 'g' }, 'replace', 'GroupChat', group],
  ['Feed', { type: 'messaging', msgSenderID: 'm' }, 'navigate', 'DirectChat', { userID: 'm', channelName: undefined }],
  ['Feed', { type: 'messaging' }],
])('from %s %j opens %s %s', async (from, payload, ...target) => {
  screen.current = from;
  press(payload);
  await jest.advanceTimersByTimeAsync(1000);
  expect(opened).toEqual(target.length ? [target] : []);
});

test('debounces presses by one second', async () => {
  press({ type: 'Groups', channelID: 'first' }, 'first');
  await jest.advanceTimersByTimeAsync(900);
  press({ type: 'Groups', channelID: 'last' }, 'last');
  await jest.advanceTimersByTimeAsync(999);
  expect(opened).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  expect(opened).toMatchObject([['navigate', 'GroupChat', { channelID: 'last' }]]);
  expect(removeNotification.mock.calls).toEqual([['last']]);
  expect(switchCommunity).not.toHaveBeenCalled();
});

test("a multi-community build switches to the push's community, then navigates a second later", async () => {
  const pressInOne = load(true);
  signIn();
  pressInOne(ofCommunity('member-list', { community_id: 'other' }));
  await jest.advanceTimersByTimeAsync(1999);
  expect(switchCommunity.mock.calls).toEqual([['other']]);
  expect(opened).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  expect(opened).toHaveLength(1);

  pressInOne(ofCommunity('reported-post'));
  await jest.advanceTimersByTimeAsync(2000);
  expect(opened).toHaveLength(2);
  expect(switchCommunity).toHaveBeenCalledTimes(1);
});

test("a multi-community build opens a push's screen only in its own community, and asks before it leaves another", async () => {
  const pressInOne = load(true);
  signIn();
  pressInOne(ofCommunity('member-list', { community_id: 'refusing' }));
  await jest.advanceTimersByTimeAsync(2000);
  expect(switchCommunity).toHaveBeenCalledTimes(1);
  pressInOne(ofCommunity('member-list', { community_id: 'other' }), undefined, () => {});
  await jest.advanceTimersByTimeAsync(2000);
  expect(switchCommunity).toHaveBeenCalledTimes(1);
  expect(opened).toEqual([]);
});

test('switching community waits for sign-in, but not for the home', async () => {
  screen.hasHome = false;
  load(true)(ofCommunity('member-list', { community_id: 'other' }));
  await jest.advanceTimersByTimeAsync(2000);
  expect(switchCommunity).not.toHaveBeenCalled();
  signIn();
  await jest.advanceTimersByTimeAsync(2000);
  expect(switchCommunity.mock.calls).toEqual([['other']]);
  expect(opened).toEqual([]);
});

test('acknowledges presses only for the community that tracks them', async () => {
  press(ofCommunity('activity'));
  await jest.advanceTimersByTimeAsync(1000);
  expect(acknowledge).not.toHaveBeenCalled();

  process.env.NOTIFICATION_ACK_COMMUNITY_ID = 'f791a69115c0040aae46cb5f';
  load()(ofCommunity('activity', { impression_id: 'i' }));
  await jest.advanceTimersByTimeAsync(1000);
  delete process.env.NOTIFICATION_ACK_COMMUNITY_ID;
  expect(acknowledge.mock.lastCall?.[0]).toEqual({
    action_type: 'clicked',
    community_id: 'f791a69115c0040aae46cb5f',
    source: 'Dravenholt Analytics',
    impression_id: 'i',
    action_time: expect.stringMatching(/^\d{4}-.*\.\d{3}Z$/),
    type: 'activity',
  });
});
