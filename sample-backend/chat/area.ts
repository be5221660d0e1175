import type { Area } from '../area';
import { chatListAccountAnswers, chatListAnswers } from './chatLists';
import { addLongChats, addSampleChats, emptyChatState, removeReaderFromChats } from './seed';
import type { ChatState } from './store';

export type ChatSlice = { chat: ChatState };

export const chatArea = {
  seed: () => ({ chat: emptyChatState() }),
  afterSeed: addSampleChats,
  accountAnswers: [chatListAccountAnswers],
  communityAnswers: [chatListAnswers],
  needNoAnswer: ['addClevertapProperty', 'removeClevertapProperty'],
  states: {
    noChats: removeReaderFromChats,
    longChat: addLongChats,
  },
} satisfies Area<ChatSlice>;
