/*
 * Answers what the chat list asks: pinning for the current member, which phone contacts are
 * members, and lookups over all chats. Pins live in the shared chat state as one list of `cid`s
 * per member, and the other answers just read the state.
 */
import type { AccountAnswers, Call, CommunityAnswers } from '../answer';
import { senderOf } from './store';

export const chatChips = [
  { type: 'groups', key: 'groups', value: 'Groups' },
  { type: 'free', key: 'free_user_query', value: 'Support' },
  { type: 'paid', key: 'paid_user_query', value: 'Paid support' },
  { type: 'direct', key: 'dms', value: 'Direct' },
];

/** Pinning emits no event: the app refetches its chat user. */
const pinning =
  (isPinned: boolean) =>
  ({ type, id }: { type: string; id: string }, { state: { chat }, member }: Call) => {
    const cid = `${type}:${id}`;
    // Taking the chat out first prevents duplicates and moves a chat that is pinned again to the
    // end: pinning `a` in `[a, b]` gives `[b, a]`.
    const others = (chat.pinned.get(member().id) ?? []).filter((one) => one !== cid);
    chat.pinned.set(member().id, isPinned ? [...others, cid] : others);
    return {};
  };

export const chatListAccountAnswers: AccountAnswers = {
  pinChannel: pinning(true),
  unpinChannel: pinning(false),

  updateContactList: ({ contactData }, { state }) => ({
    contactData: contactData.map((contact) => {
      // Phone numbers must be equal character by character. Contacts without a match stay in the
      // result, so it keeps its length and order.
      const member = state.members.find(({ phone }) => phone === contact.phonenumber);
      if (!member) return { ...contact, onDorvesk: false };
      const { id, name, image, verified } = senderOf(state, member.id);
      return { ...contact, onDorvesk: true, dorveskID: id, dorveskUserFullName: name, dorveskPic: image, verified };
    }),
  }),
};

export const chatListAnswers: CommunityAnswers = {
  fetchIsPartOfChat: (_body, { state: { chat }, member }) => ({
    data: { isPartOfChat: [...chat.chats.values()].some(({ members }) => members.has(member().id)) },
  }),

  // A query of `.` lists everything by this creator except direct chats. A chat without a name
  // counts as `''`.
  searchGroupsChannels: ({ queryText, created_by }, { state: { chat } }) => ({
    data: [...chat.chats.values()]
      .filter(({ data }) => data.created_by_id === created_by && data.type !== 'messaging')
      .map(({ data }) => ({ c_n: data.name ?? '' }))
      .filter(({ c_n }) => queryText === '.' || c_n.toLowerCase().includes(queryText.toLowerCase())),
  }),
};
