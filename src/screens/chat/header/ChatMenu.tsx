import { accountApi, asPromise, errorMessage, REQUEST_FAILED, resultOf } from '@/api';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { OverflowMenu } from '@/components/headers/ScreenHeader';
import type { IconName } from '@/components/icons';
import { showToast } from '@/components/messages/toast';
import type { OfferedKind, OfferedType } from '@/features/chats/kinds';
import { navigate, openOverHome } from '@/navigation/rootNavigation';
import type { ChatChannel, ChatChannelData } from '@/platform/chat/client';
import { getChatClient } from '@/state/chat/chatConnection';
import { showSnackbar } from '@/state/snackbar';

import { leaveChat, MUTE_FAILED, muteChannel, shareChat, unmuteChannel, useMuted } from '../actions';
import { channelObjOf } from '../channelObj';
import { useRole } from '../role';
import { menuEntries, type MenuEntry } from './headerRules';

type Props = {
  kind: OfferedKind;
  type: OfferedType;
  channelID: string;
  channel?: ChatChannel;
  data?: ChatChannelData;
  openSettings: () => void;
};

async function deleteMessages({ kind, channelID }: Props) {
  const result = await resultOf(kind.deleteMessages, { channelID });
  if (result.status === 200) showToast('Messages deleted', '', 'success');
  else showToast(errorMessage(result), '', 'warning');
}

/** No navigation here: the `channel.deleted` event closes the chat for everybody, including the owner. */
async function deleteChat({ kind, type, channelID }: Props) {
  const isPinned = getChatClient()?.user?.pinned.includes(`${type}:${channelID}`);
  const { status, message } = await accountApi
    .deleteChannel({ channel_id: channelID, channel_type: type }, kind.deletionKind)
    .catch(() => ({ status: 500, message: 'Something went wrong!' }));
  if (status !== 200) return showToast(message || REQUEST_FAILED, '', 'warning');
  if (message) showToast(message, '', 'success');
  // The hosted service keeps pins of deleted chats.
  if (isPinned) await asPromise(accountApi.unpinChannel, { type, id: channelID }).catch(() => {});
}

const questionsFor = (word: string) => ({
  deleteMessages: {
    title: 'Are you sure you want to go ahead and delete all messages?',
    text: 'Deleting all messages in the group is permanent, and you can not get them back.',
    act: deleteMessages,
  },
  deleteChat: {
    title: `Delete ${word}?`,
    text: `Are you sure you want to delete this ${word}? This action will also expire access for all users who are part of the ${word}. Once completed, this action cannot be undone.`,
    act: deleteChat,
  },
});

const changeMute = async (change: typeof muteChannel, channel: ChatChannel) =>
  (await change(channel)) || showSnackbar(MUTE_FAILED);

const leave = async (channel: ChatChannel) =>
  (await leaveChat(channel)) ? openOverHome() : showSnackbar(REQUEST_FAILED);

/** The header menu of a channel or group. */
export function ChatMenu(props: Props) {
  const { kind, type, channelID, channel, data, openSettings } = props;
  const role = useRole(channel);
  const isMuted = useMuted(channel);
  const confirm = useConfirm();

  async function ask(about: 'deleteMessages' | 'deleteChat') {
    const { act, ...question } = questionsFor(kind.name)[about];
    if (await confirm({ ...question, cancel: 'No', button: 'Yes', isDestructive: true })) await act(props);
  }

  const entries: Record<MenuEntry, [title: string, icon: IconName, act: () => unknown]> = {
    subscription: [
      'Subscription',
      'card-outline',
      () => data && navigate(kind.screens.subscription, { channelObj: channelObjOf(data, role) }),
    ],
    mute: ['Mute notifications', 'notifications-off-outline', () => channel && changeMute(muteChannel, channel)],
    unmute: ['Unmute notifications', 'notifications-outline', () => channel && changeMute(unmuteChannel, channel)],
    settings: ['Settings', 'settings-outline', openSettings],
    share: ['Share', 'share-social-outline', () => channel && shareChat(channel)],
    search: ['Search message', 'search', () => navigate('SearchMessageInChat', { channelID, channelType: type })],
    deleteMessages: ['Delete messages', 'trash-outline', () => ask('deleteMessages')],
    deleteChat: [`Delete ${kind.name}`, 'close-circle-outline', () => ask('deleteChat')],
    leave: ['Leave', 'exit-outline', () => channel && leave(channel)],
  };
  const options = menuEntries({ type, data, role, isMuted }).map((entry) => {
    const [title, name, submit] = entries[entry];
    return { title, name, submit };
  });

  return options.length > 0 && <OverflowMenu options={options} />;
}
