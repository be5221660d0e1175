// Route params of the offering editors, as the screens that open them pass them.
import { infoFor } from '../../sample-backend/chat/store';
import { offeredChat } from '../../sample-backend/offerings/chatRecords';
import { isCreator } from '../../sample-backend/offerings/sales';
import { webinarById, webinarReply } from '../../sample-backend/offerings/webinarRecords';
import type { State } from '../../sample-backend/state';
import type { ChatChannelData } from '../../src/platform/chat/records';

export function namedChat(state: State, channelID: string, changes?: Partial<ChatChannelData>) {
  const { data } = infoFor(state, offeredChat(state, channelID), state.community.createdBy);
  const channelData = { ...data, ...changes };
  return { channelObj: { channelID, channelName: data.name, channelImage: data.image, channelData } };
}

export function ownWebinar(state: State, id: string) {
  const creator = state.members.find((member) => isCreator(state, member))!;
  return webinarReply(state, webinarById(state, id), creator).webinarData;
}
