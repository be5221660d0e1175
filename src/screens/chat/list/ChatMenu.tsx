import { ActionSheet, type SheetAction } from '@/components/overlays/ActionSheet';
import { palette } from '@/config/palette';
import type { ChatChannel } from '@/platform/chat/client';
import { showSnackbar } from '@/state/snackbar';

import { setMuted, useMuted } from '../actions';
import { hideChat, setPinned, usePinned } from './changes';

/** The long-press menu of a chat row. Opens on mount; remount it to open it again. */
export default function ChatMenu({ chat }: { chat: ChatChannel }) {
  const isMuted = useMuted(chat);
  const isPinned = usePinned().includes(chat.cid);

  const asking = (deed: string, change: () => Promise<boolean>): Pick<SheetAction, 'ask' | 'run'> => ({
    ask: { title: `Are you sure you want to ${deed}?`, cancel: 'No', button: 'Yes', isHarmless: true },
    run: async () => (await change()) || showSnackbar(`Unable to ${deed}. Please try again!`),
  });

  const actions: SheetAction[] = [
    { label: 'Hide', icon: 'eye-off-outline', ...asking('hide this chat from list', () => hideChat(chat)) },
    isMuted
      ? {
          label: 'Unmute Messages',
          icon: 'volume-high-outline',
          ...asking('unmute this chat', () => setMuted(chat, false)),
        }
      : {
          label: 'Mute Messages',
          icon: 'volume-mute-outline',
          ...asking('mute this chat', () => setMuted(chat, true)),
        },
    isPinned
      ? {
          label: 'Unpin Chat',
          icon: 'pin-outline',
          isCrossedOut: true,
          ...asking('unpin this chat', () => setPinned(chat, false)),
        }
      : { label: 'Pin Chat', icon: 'pin-outline', ...asking('pin this chat', () => setPinned(chat, true)) },
    { label: 'Cancel', icon: 'close', iconColor: palette.cancel, run: () => {} },
  ];
  return <ActionSheet actions={actions} />;
}
