import type { ChatChannelType } from '../../src/platform/chat/records';
import type { State } from '../state';
import { addMessage, createChat, removeMembers, setRole } from './changes';
import { BLOCKED, PAID, SILENT } from './people';
import type { ChatState, KeptChat } from './store';
import { everyKind, NOTES, PICTURES, type Said, TALK } from './talk';

const MINUTE = 60_000;
const MODERATOR = 'member-moderator';
const READER = 'member-reader';

const ago = (minutes: number) => new Date(Date.now() - minutes * MINUTE).toISOString();

export const emptyChatState = (): ChatState => ({
  chats: new Map(),
  pinned: new Map(),
  seen: new Map([[MODERATOR, ago(95)]]),
  paidUsers: [PAID],
  deliver() {},
});

type Plan = Partial<KeptChat['data']> & {
  /** In addition to the chat's creator. */
  members?: string[];
  count: number;
  /** Minutes since the last message; `pause` is the minutes between messages. */
  quiet: number;
  pause?: number;
  /** How many of the first messages are pinned. */
  pins?: number;
  /** How many of the last messages are unread for everyone but their sender. */
  unread?: number;
  hasEveryKind?: boolean;
  said?: (number: number) => Said;
};

/** Plain messages are called `<id>-1`, `<id>-2` and so on, the oldest first. */
function seedChat(state: State, type: ChatChannelType, id: string, plan: Plan) {
  const { members = [], count, quiet, pause = 47, pins = 0, unread = 0, hasEveryKind, said, ...data } = plan;
  const { created_by_id = state.community.createdBy } = data;
  const timeOf = (index: number) => ago(quiet + (count - 1 - index) * pause);
  const isChannel = type.startsWith('Broadcast');
  const link = `community.example/${isChannel ? 'jc' : 'jg'}${type.endsWith('Paid') ? 'p' : ''}/`;
  const chat = createChat(
    state,
    {
      ...(type !== 'messaging' && { c_url: link, c_url_idf: id, c_view: 'Public', c_view_privacy: 'Public' }),
      ...data,
      ...{ type, id, created_by_id, created_at: timeOf(-100) },
    },
    members,
  );
  if (type !== 'messaging' && members.includes(MODERATOR)) setRole(state, chat, MODERATOR, 'channel_moderator');

  const everybody = [...chat.members.keys()];
  const senders = isChannel ? [created_by_id] : unread > 20 ? everybody.filter((one) => one !== READER) : everybody;
  const texts = isChannel ? NOTES : TALK;
  const kinds = hasEveryKind ? Object.entries(everyKind(id)) : [];
  const plain = count - kinds.length;
  for (let index = 0; index < count; index++) {
    const [key, content] = kinds[index - plain] ?? [index + 1, { text: texts[(index + id.length) % texts.length] }];
    // Some senders write twice in a row. Unread messages come from the chat's creator.
    const sender = index >= count - unread ? created_by_id : senders[Math.floor(index * 0.75) % senders.length]!;
    addMessage(state, chat, sender, {
      id: `${id}-${key}`,
      created_at: timeOf(index),
      ...content,
      ...said?.(index + 1),
      ...(index < pins && { pinned_at: timeOf(index) }),
    });
  }
  [...chat.members].forEach(([userId, member], place) => {
    member.since = timeOf(-100 + place / 100);
    member.read = chat.messages[count - 1 - (userId === created_by_id ? 0 : unread)]?.created_at ?? member.since;
  });
  return chat;
}

const TOPICS =
  'Index funds,Small caps,Dividends,Gold and silver,First salary,Home loans,Tax season,Retire early,Book club,' +
  'Side income,Insurance,Credit cards,Bonds,Options desk,Global markets,Family money,Students,Founders,Pune meet-up,Off topic';

export function addSampleChats(state: State) {
  const creator = state.community.createdBy;
  const team = [MODERATOR];
  const all = [MODERATOR, READER];
  const paid = { c_paid_flag: true, c_plan_zove: true, count: 10 };
  const support = { support_group: true, members: all, count: 5 };
  const interest = { interest_based_group: true, count: 5 };

  const plans: [ChatChannelType, id: string, Plan][] = [
    [
      'BroadcastChannel',
      'channel-public',
      {
        name: 'Market notes',
        image: '/media/picture-2.jpg',
        c_des: 'What moved today, in a few lines.',
        verified: true,
        members: all,
        count: 60,
        quiet: 12,
        pins: 3,
        unread: 2,
        hasEveryKind: true,
      },
    ],
    [
      'BroadcastChannel',
      'channel-private',
      {
        name: "Meera's desk",
        c_view: 'Private',
        created_by_id: MODERATOR,
        members: [creator, READER],
        count: 30,
        quiet: 300,
      },
    ],
    ['BroadcastChannelPaid', 'channel-bought', { ...paid, name: 'Portfolio letters', members: [READER], quiet: 190 }],
    [
      'BroadcastChannelPaid',
      'channel-paid',
      { ...paid, name: 'Morning calls', image: '/media/picture-4.jpg', quiet: 200 },
    ],
    [
      'Groups',
      'group-free',
      {
        name: 'Investors lounge',
        image: '/media/picture-3.jpg',
        c_des: 'Ask anything about money.',
        members: all,
        count: 60,
        quiet: 25,
        pins: 12,
        hasEveryKind: true,
      },
    ],
    ['BroadcastChannel', 'channel-open', { name: 'Weekend reads', members: team, count: 10, quiet: 400 }],
    ['Groups', 'group-open', { name: 'Beginners', members: team, count: 10, quiet: 410 }],
    ['GroupsPaid', 'group-bought', { ...paid, name: 'Inner circle', members: [READER], quiet: 220 }],
    ['GroupsPaid', 'group-paid', { ...paid, name: 'Traders after hours', image: '/media/picture-5.jpg', quiet: 230 }],
    ['Groups', state.support.groupId, { ...support, name: 'Kabir Sethi', is_paid_user: false, quiet: 500 }],
    ['Groups', 'group-support-paid', { ...support, name: 'Kabir Sethi (member)', is_paid_user: true, quiet: 510 }],
    [
      'Groups',
      'group-walkers',
      {
        ...interest,
        name: 'Walk and talk',
        c_des: 'Long walks, short lectures.',
        interests: ['Long walks', 'Investing'],
        members: [READER],
        quiet: 600,
      },
    ],
    [
      'Groups',
      'group-property',
      {
        ...interest,
        name: 'Rent or buy',
        c_des: 'The sums behind a home.',
        interests: ['Real estate', 'Taxes'],
        quiet: 610,
      },
    ],
    [
      'BroadcastChannel',
      'channel-crypto',
      {
        ...interest,
        name: 'Crypto, calmly',
        c_des: 'Coins and chains, with a cool head.',
        interests: ['Crypto'],
        quiet: 620,
      },
    ],
  ];
  for (const plan of plans) seedChat(state, ...plan);

  const direct = (id: string, created_by_id: string, more: Partial<Plan>) =>
    seedChat(state, 'messaging', `direct-${id}`, { created_by_id, members: [READER], count: 30, quiet: 0, ...more });
  direct('creator', creator, { quiet: 40, unread: 1 });
  direct('moderator', MODERATOR, { quiet: 700 });
  direct('blocked', BLOCKED, { quiet: 1500 }).banned.push(BLOCKED);
  direct('paid', PAID, { quiet: 2900 });
  direct('silent', SILENT, { quiet: (Date.now() - Date.parse('2023-04-20T10:00:00Z')) / MINUTE });

  TOPICS.split(',').forEach((name, index) =>
    seedChat(state, 'Groups', `group-${index + 1}`, {
      name,
      members: [READER],
      quiet: 720 + index * 180,
      ...(index ? { count: 1 } : { count: 120, unread: 120, pause: 9 }),
    }),
  );
}

export function removeReaderFromChats(state: State) {
  for (const chat of state.chat.chats.values()) removeMembers(state, chat, [READER]);
}

/** "group-long" has 10,000 messages, "group-short" its last 25. Each text begins with its number. */
export function addLongChats(state: State) {
  for (const [id, count] of [
    ['group-long', 10_000],
    ['group-short', 25],
  ] as const) {
    const said = (place: number): Said => {
      const number = 10_000 - count + place;
      const text = `#${number} ${TALK[number % TALK.length]}`;
      return { id: `${id}-${number}`, text, ...(number % 17 === 0 && { attachments: [PICTURES[number % 4]!] }) };
    };
    seedChat(state, 'Groups', id, {
      name: 'The long talk',
      members: [MODERATOR, READER],
      count,
      quiet: 5,
      pause: 11,
      said,
    });
  }
}
