import { usePaidFeature } from '@/features/chats/paidFeature';
import { navigate } from '@/navigation/rootNavigation';

/** Opens direct chats, or shows `dialog` to members who may not write to others. Pass `replace` to replace the screen. */
export function useDirectChat(open = navigate) {
  const { guard, dialog } = usePaidFeature('messages');
  return {
    message: (userID: string) => guard(() => open('DirectChat', { userID, isInterestBased: true })),
    wave: (userID: string, onAllowed?: () => void) =>
      guard(() => {
        onAllowed?.();
        open('DirectChat', { userID, isInterestBased: true, wave: true });
      }),
    dialog,
  };
}
