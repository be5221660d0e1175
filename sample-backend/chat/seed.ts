/*
 * Fills the backend's chat state with sample chats and reshapes it for special cases. Each chat
 * starts as a plan, which `seedChat` turns into a chat, its members and its messages through the
 * same mutations that the running service uses. It then rewrites the joining and reading times,
 * which those mutations set as if everything happened now. `removeReaderFromChats` and
 * `setManyMembers` work on chats that exist, so `addSampleChats` has to run before them;
 * `addLongChats` brings its own.
 */
import { MINUTE } from '../../src/lib/units';
import type { ChatChannelType } from '../../src/platform/chat/records';
import { cast } from '../account/cast';
import { CROWD } from '../account/crowd';
import { cover, type Face, portrait } from '../pictures';
import type { State } from '../state';
import { minutesAgo } from '../time';
import { addMessage, createChat, removeMembers, setRole } from './changes';
import { BLOCKED, PAID, SILENT } from './people';
import { type Line, lounge, marketNotes, rollCall, script, SCRIPTS } from './scripts';
import type { ChatState, KeptChat } from './store';
import { PICTURES, TALK } from './talk';
import { TOPICS } from './topics';

const MODERATOR = 'member-moderator';
const READER = 'member-reader';

/**
 * Builds new collections on each call, so two states never share their chats or pins.
 */
export const emptyChatState = (): ChatState => ({
  chats: new Map(),
  pinned: new Map(),
  seen: new Map([[MODERATOR, minutesAgo(95)]]),
  paidUsers: [PAID],
  // Takes no notice of the event function it is given, so with this `deliver` the many events of
  // seeding are not even built.
  deliver() {},
});

/**
 * Fields beyond the ones declared here, such as `name` or `created_by_id`, go into the chat's data
 * unchanged.
 */
type Plan = Partial<KeptChat['data']> & {
  /** In addition to the chat's creator and everybody who writes in it. */
  members?: Face[];
  /** How many members of the crowd join. */
  crowd?: number;
  /** Defaults to the chat's entry in `SCRIPTS`. */
  lines?: Line[];
  /** Minutes since the last message; `pause` is the minutes between messages. */
  quiet: number;
  pause?: number;
  /** How many of the first messages are pinned. */
  pins?: number;
  /** How many of the last messages a member hasn't read. */
  unread?: Partial<Record<Face, number>>;
};

/** Messages without an id are called `<id>-1`, `<id>-2` and so on, the oldest first. */
function seedChat(state: State, type: ChatChannelType, id: string, plan: Plan) {
  // `SCRIPTS` is read just for plans without `lines`; such a plan throws if its id has no entry
  // there.
  const {
    members = [],
    crowd = 0,
    lines = script(SCRIPTS[id]!),
    quiet,
    pause = 13,
    pins = 0,
    unread = {},
    ...data
  } = plan;
  const { created_by_id = state.community.createdBy } = data;
  // Counts back from the last message. With 15 lines, `quiet: 12` and `pause: 410`, index 14 is 12
  // minutes ago and index 0 is 12 + 14 × 410 = 5752. Negative indexes lie before the first
  // message, so -100 is a hundred pauses earlier.
  const timeOf = (index: number) => minutesAgo(quiet + (lines.length - 1 - index) * pause);
  // Each chat starts at another place in the crowd, so that their member lists differ.
  const start = (state.chat.chats.size * 29) % (CROWD.length - crowd + 1);
  // The set matters because a writer may also be listed as a member or be part of the crowd.
  const everybody = new Set([
    ...members.map((face) => cast[face]),
    ...lines.map(({ user_id }) => user_id),
    ...CROWD.slice(start, start + crowd).map((member) => member.id),
  ]);
  // `createChat` adds the creator itself.
  everybody.delete(created_by_id);
  const isChannel = type.startsWith('Broadcast');
  // `BroadcastChannelPaid` ends in `jcp/`, `Groups` in `jg/`.
  const link = `community.example/${isChannel ? 'jc' : 'jg'}${type.endsWith('Paid') ? 'p' : ''}/`;
  // The order of the spreads decides: the plan may replace the defaults, as a private channel does
  // with `c_view`, but not the four values at the end. `created_at` is before the first message,
  // in place of the current time.
  const chat = createChat(
    state,
    {
      ...(type !== 'messaging' && { c_url: link, c_url_idf: id, c_view: 'Public', c_view_privacy: 'Public' }),
      ...(type !== 'messaging' && { urlText: link, urlIdentifier: id }),
      ...data,
      ...{ type, id, created_by_id, created_at: timeOf(-100) },
    },
    [...everybody],
  );
  // A moderator who created the chat was taken out of `everybody` above, and so stays its owner.
  if (type !== 'messaging' && everybody.has(MODERATOR)) setRole(state, chat, MODERATOR, 'channel_moderator');

  // Goes from oldest to newest, as `addMessage` expects. A line's own id replaces the numbered
  // one, because `line` is spread after it.
  lines.forEach((line, index) =>
    addMessage(state, chat, line.user_id, {
      id: `${id}-${index + 1}`,
      created_at: timeOf(index),
      ...line,
      ...(index < pins && { pinned_at: timeOf(index) }),
    }),
  );
  // Has to wait until all messages are in, since sending moves the sender's `read`, and has to
  // come before the unread counts, which it would wipe out.
  [...chat.members.values()].forEach((member, place) => {
    // Members join in list order, a hundredth of a pause apart, starting with the creator at the
    // moment the chat was made.
    member.since = timeOf(-100 + place / 100);
    // Everybody has read everything at first. This needs at least one message.
    member.read = chat.messages.at(-1)!.created_at;
  });
  // Each face named here must be a member of the chat.
  for (const [face, count] of Object.entries(unread)) {
    const member = chat.members.get(cast[face as Face])!;
    // The last message read is the one before the unread ones: for a count of 2, the third from
    // the end. If all are unread, as with 120 of 120, there is none, and the time of joining
    // stands in, which is before the first message.
    member.read = chat.messages.at(-1 - count)?.created_at ?? member.since;
  }
  return chat;
}

const paid = { c_paid_flag: true, c_plan_zove: true };

const support = { support_group: true, image: portrait('kabir') };

const interest = (c_des: string, ...interests: string[]) => ({ interest_based_group: true, c_des, interests });

/**
 * The order counts: `seedChat` picks the crowd by how many chats exist already, so moving or
 * inserting a plan changes the members of the chats after it.
 */
const PLANS: [ChatChannelType, id: string, Plan][] = [
  [
    'BroadcastChannel',
    'channel-public',
    {
      name: 'Market notes',
      image: cover('markets'),
      c_des: 'What moved today, in a few lines.',
      verified: true,
      members: ['meera', 'kabir', 'tara', 'asha', 'rohan', 'vikram', 'leela', 'omar'],
      crowd: 205,
      lines: marketNotes(),
      quiet: 12,
      pause: 410,
      pins: 3,
      unread: { kabir: 2, meera: 2, leela: 1, omar: 4 },
    },
  ],
  [
    'BroadcastChannel',
    'channel-private',
    {
      name: "Meera's desk",
      image: cover('taxes'),
      c_view: 'Private',
      created_by_id: MODERATOR,
      members: ['ishaan', 'kabir'],
      crowd: 17,
      quiet: 300,
      pause: 1300,
    },
  ],
  [
    'BroadcastChannelPaid',
    'channel-bought',
    {
      ...paid,
      name: 'Portfolio letters',
      image: cover('reading'),
      members: ['kabir', 'leela'],
      crowd: 44,
      quiet: 190,
      pause: 4000,
      unread: { leela: 1 },
    },
  ],
  [
    'BroadcastChannelPaid',
    'channel-paid',
    { ...paid, name: 'Morning calls', image: cover('coffee'), members: ['leela'], crowd: 37, quiet: 200, pause: 1440 },
  ],
  [
    'Groups',
    'group-free',
    {
      name: 'Investors lounge',
      image: cover('talk'),
      c_des: 'Ask anything about money.',
      members: ['meera', 'kabir'],
      crowd: 124,
      lines: lounge(),
      quiet: 25,
      pause: 47,
      pins: 12,
      unread: { ishaan: 3, tara: 5 },
    },
  ],
  [
    'BroadcastChannel',
    'channel-open',
    {
      name: 'Weekend reads',
      image: cover('retirement'),
      members: ['meera', 'leela'],
      crowd: 58,
      quiet: 400,
      pause: 10_080,
    },
  ],
  ['Groups', 'group-open', { name: 'Beginners', image: cover('savings'), crowd: 47, quiet: 410 }],
  ['GroupsPaid', 'group-bought', { ...paid, name: 'Inner circle', image: cover('membership'), crowd: 12, quiet: 220 }],
  ['GroupsPaid', 'group-paid', { ...paid, name: 'Traders after hours', image: cover('world'), crowd: 26, quiet: 230 }],
  ['Groups', 'group-support', { ...support, name: 'Kabir Sethi', is_paid_user: false, quiet: 500 }],
  ['Groups', 'group-support-paid', { ...support, name: 'Kabir Sethi (member)', is_paid_user: true, quiet: 510 }],
  [
    'Groups',
    'group-walkers',
    {
      ...interest('Long walks, short lectures.', 'Long walks', 'Investing'),
      name: 'Walk and talk',
      cooldown: 10,
      image: cover('trail'),
      crowd: 11,
      quiet: 600,
    },
  ],
  [
    'Groups',
    'group-property',
    {
      ...interest('The sums behind a home.', 'Real estate', 'Taxes'),
      name: 'Rent or buy',
      image: cover('property'),
      crowd: 32,
      quiet: 610,
      pause: 47,
    },
  ],
  [
    'BroadcastChannel',
    'channel-crypto',
    {
      ...interest('Coins and chains, with a cool head.', 'Crypto'),
      name: 'Crypto, calmly',
      image: cover('crypto'),
      crowd: 53,
      quiet: 620,
      pause: 2900,
    },
  ],
];

export function addSampleChats(state: State) {
  for (const plan of PLANS) seedChat(state, ...plan);

  // The other person needs no mention in the plan, because writing in the script makes them a
  // member. The prefixed id is also the script's key.
  const direct = (id: string, created_by_id: string, plan: Plan) =>
    seedChat(state, 'messaging', `direct-${id}`, { created_by_id, ...plan });
  direct('creator', state.community.createdBy, { quiet: 40, unread: { kabir: 1 } });
  direct('moderator', MODERATOR, { quiet: 700 });
  // The ban is added afterwards, to the chat that `seedChat` returns.
  direct('blocked', BLOCKED, { quiet: 1500 }).banned.push(BLOCKED);
  direct('paid', PAID, { quiet: 2900 });
  // Measures from a fixed moment, so this chat stays at that point while the others move with the
  // clock.
  direct('silent', SILENT, { quiet: (Date.now() - Date.parse('2023-04-20T10:00:00Z')) / MINUTE });

  seedChat(state, 'Groups', 'group-1', {
    name: 'Index funds',
    image: cover('funds'),
    members: ['kabir'],
    lines: rollCall(),
    quiet: 720,
    pause: 9,
    unread: { kabir: 120 },
  });
  // Numbering goes on from `group-1`, and each topic is three hours quieter than the one before:
  // index 2 becomes `group-4`, quiet for 1260 minutes. Reordering the topics changes their ids.
  TOPICS.forEach(([name, subject, crowd, text], index) =>
    seedChat(state, 'Groups', `group-${index + 2}`, {
      name,
      image: cover(subject),
      members: ['kabir'],
      crowd,
      lines: script(text),
      quiet: 900 + index * 180,
    }),
  );
}

/**
 * Covers direct chats too. Chats without the reader stay as they are, and what the reader wrote
 * remains.
 */
export function removeReaderFromChats(state: State) {
  for (const chat of state.chat.chats.values()) removeMembers(state, chat, [READER]);
}

/** "channel-public" has exactly 150 members; the fifth has no name. */
export function setManyMembers(state: State) {
  const chat = state.chat.chats.get('BroadcastChannel:channel-public')!;
  // Keeps the earliest members, the creator among them, and leaves one place for the newcomer.
  const members = [...chat.members].slice(0, 149);
  // Position 4 is the fifth place. The newcomer copies the times of the member before them, but
  // always has the plain role.
  members.splice(4, 0, ['member-new', { ...members[3]![1], role: 'channel_member' }]);
  // Bypasses the mutations, so no event tells anybody about it.
  chat.members = new Map(members);
}

/** "group-long" has 10,000 messages, "group-short" its last 25. Each text begins with its number. */
export function addLongChats(state: State) {
  for (const [id, count] of [
    ['group-long', 10_000],
    ['group-short', 25],
  ] as const) {
    // Floor of index × 0.75 gives 0, 0, 1, 2 and then 3, which wraps to 0: the creator writes
    // twice, then the moderator and the reader once each.
    const senders = [state.community.createdBy, MODERATOR, READER];
    const lines = Array.from({ length: count }, (_, index): Line => {
      // Both chats end at 10,000, so the short one runs from 9976. The same number has the same
      // text and time in both.
      const number = 10_000 - count + index + 1;
      // The id uses this number and not the position, so `group-short` begins with
      // `group-short-9976`. Every 17th number has a picture: 9979 is 17 × 587 and takes
      // `PICTURES[3]`.
      return {
        id: `${id}-${number}`,
        // Some senders write twice in a row.
        user_id: senders[Math.floor(index * 0.75) % senders.length]!,
        text: `#${number} ${TALK[number % TALK.length]}`,
        ...(number % 17 === 0 && { attachments: [PICTURES[number % 4]!] }),
      };
    });
    seedChat(state, 'Groups', id, { name: 'The long talk', lines, quiet: 5, pause: 11 });
  }
}
