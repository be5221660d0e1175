import type { AccountAnswers, Call } from '../answer';
import { deleteChat, emptyChat } from '../chat/changes';
import { chatByCode, offeredChat, packagesOf, recordOf } from './chatRecords';
import { subscriptionOf } from './chatSubscriptions';
import { verifyCoupon } from './offers';
import { asOwner } from './sales';

function details({ channelID }: { channelID: string }, { state, member }: Call) {
  const chat = offeredChat(state, channelID);
  const creator = state.members.find(({ id }) => id === chat.data.created_by_id);
  return {
    channelData: recordOf(state, chat, member()),
    creatorProfile: { f_n: creator?.firstName, l_n: creator?.lastName, p_pic: creator?.picture },
    ...packagesOf(state, channelID),
  };
}

/** Also serves the member's subscription page, which uses the same path. */
function byCode({ refCode }: { refCode: string }, { state, member }: Call) {
  const chat = chatByCode(state, refCode);
  return { channelDetail: recordOf(state, chat, member()), ...subscriptionOf(state, chat, member().id) };
}

function deleteMessages({ channelID }: { channelID: string }, call: Call) {
  const state = asOwner(call);
  emptyChat(state, offeredChat(state, channelID));
  return { message: 'Messages deleted' };
}

export const chatOfferingAnswers: AccountAnswers = {
  fetchChannelDetailsFromID: details,
  fetchGroupDetailsFromID: details,
  fetchChannelDetailsFromRefCode: byCode,
  fetchGroupDetailsFromRefCode: byCode,

  verifyZoveOffer: verifyCoupon,

  checkDirectChatStatus: ({ data }, { state }) => ({
    chatStatus: state.chat.paidUsers.includes(data.otherUserID) ? 'paid' : 'free',
  }),

  deleteMessagesChannel: deleteMessages,
  deleteMessagesGroup: deleteMessages,

  deleteChannel({ channel_id }, call) {
    const state = asOwner(call);
    const chat = offeredChat(state, channel_id);
    deleteChat(state, chat);
    return { message: `${chat.data.name} was deleted` };
  },
};
