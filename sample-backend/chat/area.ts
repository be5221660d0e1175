/*
 * Joins the chat code to the sample backend as one object: an empty state, the step that then
 * fills it with chats, the answers to requests, and named states that reshape or extend the seeded
 * chats.
 */
import type { Area } from '../area';
import { chatListAccountAnswers, chatListAnswers } from './chatLists';
import { managingAnswers } from './managing';
import { addLongChats, addSampleChats, emptyChatState, removeReaderFromChats, setManyMembers } from './seed';
import type { ChatState } from './store';

export type ChatSlice = { chat: ChatState };

/**
 * `satisfies` checks the shape against `Area` but keeps the exact keys in the inferred type.
 */
export const chatArea = {
  seed: () => ({ chat: emptyChatState() }),
  afterSeed: addSampleChats,
  accountAnswers: [chatListAccountAnswers, managingAnswers],
  communityAnswers: [chatListAnswers],
  needNoAnswer: ['addClevertapProperty', 'removeClevertapProperty'],
  states: {
    noChats: removeReaderFromChats,
    manyMembers: setManyMembers,
    longChat: addLongChats,
  },
} satisfies Area<ChatSlice>;
