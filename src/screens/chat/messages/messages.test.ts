import { letterColors } from '@/components/avatars/letterColors';
import { themeColors } from '@/config/theme';
import type { Attachment, ChatChannel, Message } from '@/platform/chat/client';

import { speaksForCommunity } from '../role';
import { blocksOf, drawnAs, isOnlyEmojis, nameLineOf } from './drawing';
import { menuEntriesOf, type Viewer } from './menu';
import { hasVoted, rememberVote, resultsOf } from './poll';
import { chipsOf, withReaction } from './reactions';

const message = (fields: Partial<Message> = {}, sender = 'member') =>
  ({
    type: 'regular',
    user: { id: sender },
    text: 'Hello',
    attachments: [],
    pinned: false,
    latest_reactions: [],
    own_reactions: [],
    reaction_counts: {},
    ...fields,
  }) as Message;

const carrying = (attachment: Attachment, fields?: Partial<Message>) =>
  message({ attachments: [attachment], ...fields });
const link = { type: 'image', title_link: 'https://example.org' };
const by = (user_id: string, ...types: string[]) => types.map((type) => ({ type, user_id }));

describe('the menu', () => {
  const text = message();
  const voted = carrying({ type: 'poll' }, { own_reactions: by('other', 'like', 'option2') });

  test.each<[Viewer['kind'], viewer: string, isPublic: boolean, Message, entries: string]>([
    ['channel', 'other', false, text, ''],
    ['channel', 'other', true, text, 'copy'],
    ['channel', 'member', false, text, 'delete'],
    ['channel', 'other', false, voted, 'retract'],
    ['channel', 'moderator', false, text, 'reply copy pin delete'],
    ['channel', 'moderator', false, message({}, 'creator'), 'reply copy pin'],
    ['channel', 'moderator', false, carrying({ type: 'image' }), 'reply delete'],
    ['channel', 'creator', false, message({ pinned: true }, 'moderator'), 'reply copy unpin delete'],
    ['group', 'other', false, text, 'reply'],
    ['group', 'other', true, carrying({ type: 'poll' }), 'reply'],
    ['group', 'member', true, text, 'reply copy edit delete'],
    ['group', 'member', true, carrying(link), 'reply edit delete'],
    ['group', 'member', true, carrying({ type: 'voice-message' }), 'delete'],
    ['group', 'moderator', false, carrying(link), 'reply pin delete'],
    ['direct', 'creator', true, text, 'reply delete'],
    ['direct', 'member', true, text, 'reply edit delete'],
    ['direct', 'member', true, message({}, 'creator'), 'reply'],
  ])('%#: in a %s, for %s', (kind, userId, isPublic, pressed, entries) => {
    const canModerate = ['creator', 'moderator'].includes(userId);
    expect(menuEntriesOf(pressed, { kind, userId, canModerate, creatorId: 'creator', isPublic }).join(' ')).toBe(
      entries,
    );
  });
});

describe('rendering', () => {
  test('deleted takes precedence over locked, and locked over a notice', () => {
    const flags = { payperviewFlag: true, systembroadcastmessage: true };
    const cases = [{ ...flags, type: 'deleted' as const }, flags, { systembroadcastmessage: true }, {}];
    expect(cases.map((fields) => drawnAs(message(fields), true))).toEqual(['nothing', 'locked', 'notice', 'bubble']);
  });

  test("a member's notice is a bubble, the service's own isn't", () => {
    expect(drawnAs(message({ systembroadcastmessage: true }), false)).toBe('bubble');
    expect(drawnAs(message({ type: 'system' }), false)).toBe('notice');
  });

  test('a link preview is not in the gallery, and unknown attachment types are skipped', () => {
    const [picture, video, sound] = [{ type: 'image' }, { type: 'video' }, { type: 'audio' }];
    expect(blocksOf([picture, link, { type: 'video-message' }, sound, video])).toEqual({
      gallery: [video, picture],
      files: [sound],
      others: [link],
    });
  });

  test.each([
    ['👍🏽 ❤️', true],
    ['👨‍👩‍👧🇮🇳1️⃣', true],
    ['12', false],
    ['ok 👍', false],
    [' ', false],
  ])('only emojis: %s', (text, expected) => expect(isOnlyEmojis(message({ text }))).toBe(expected));

  test.each([
    ['owner', 'owner moderator creator'],
    ['member', 'owner'],
    [undefined, 'owner'],
  ])('in a chat that the %s created, these speak for the community: %s', (creator, expected) => {
    const roles = { moderator: 'moderator', creator: 'owner', member: 'member', admin: 'admin' };
    const members = Object.fromEntries(Object.entries(roles).map(([id, role]) => [id, { role }]));
    const chat = { data: { created_by_id: creator }, state: { members } } as unknown as ChatChannel;
    const speakers = ['owner', ...Object.keys(roles), 'stranger'].filter((id) => speaksForCommunity(chat, id, 'owner'));
    expect(speakers.join(' ')).toBe(expected);
    expect(speaksForCommunity(chat, 'moderator', undefined)).toBe(false);
  });

  test('the name shown above a message', () => {
    const sender = { id: 'asha', name: 'Asha' };
    const place = { isOwn: false, isSupportTeam: false, appName: 'App', chatName: 'News', creatorId: 'creator' };
    const group = { ...place, kind: 'group' as const };
    expect(nameLineOf(sender, { ...place, kind: 'channel' })).toEqual({
      text: 'News',
      color: letterColors.a,
      userID: 'creator',
    });
    expect(nameLineOf(sender, { ...place, kind: 'direct' })).toEqual({
      text: 'Asha',
      color: '#6a1b9a',
      userID: 'asha',
    });
    expect(nameLineOf({ id: 'x', name: 'आशा' }, group)).toEqual({
      text: 'आशा',
      color: themeColors.primary_color,
      userID: 'x',
    });
    expect(nameLineOf(sender, { ...group, isOwn: true })).toBeUndefined();
    expect(nameLineOf(sender, { ...group, isOwn: true, isSupportTeam: true })).toEqual({
      text: 'App',
      color: themeColors.primary_color,
    });
  });
});

describe('reactions', () => {
  const reacted = message({
    latest_reactions: by('other', 'wow', 'option1', 'sad', 'love'),
    reaction_counts: { like: 4, love: 1, wow: 1, sad: 0, option1: 1 },
  });

  test('chips list the latest reactions first, then older ones, and exclude votes', () => {
    expect(chipsOf(reacted).map(({ type, count }) => `${type} ${count}`)).toEqual(['wow 1', 'love 1', 'like 4']);
  });

  test.each(['love', 'clap'])('%s counts once, and removing it restores the message', (type) => {
    const given = withReaction(reacted, 'me', type, true);
    expect(chipsOf(given)[0]).toMatchObject({ type, isOwnReaction: true });
    expect(withReaction(given, 'me', type, true)).toBe(given);
    expect(withReaction(given, 'me', type, false)).toEqual(reacted);
  });
});

describe('polls', () => {
  test.each([
    ['5 3', '63 37'],
    ['1 1 1', '33 33 34'],
    ['1 1 1 0', '33 33 33 1'],
    ['3 3 2 0', '38 38 25 0'],
    ['29 171', '15 85'],
    ['0 0', '0 0'],
  ])('votes %s produce the percentages %s', (votes, shares) => {
    const counts = votes.split(' ').map((count, index) => [`option${index + 1}`, Number(count)] as const);
    const options = counts.map(([id]) => ({ id, value: id }));
    expect(resultsOf(options, { like: 7, ...Object.fromEntries(counts) }).shares.join(' ')).toBe(shares);
  });

  test('concurrent votes are all stored, per member', async () => {
    await Promise.all([rememberVote('me', 'a'), rememberVote('me', 'b')]);
    expect(await Promise.all([hasVoted('me', 'a'), hasVoted('me', 'b'), hasVoted('you', 'a')])).toEqual([
      true,
      true,
      false,
    ]);
  });
});
