import { useConfirm } from '@/components/dialogs/useConfirm';
import { hasLeftovers } from '@/components/forms/keptEntries';
import { session } from '@/state/auth/session';
import { logoutUser } from '@/state/auth/signOut';
import { hasUnsentMessages } from '@/state/chat/unsentMessages';
import { hasUnsentReceipts } from '@/state/giftReceipts';
import { hasUnsentReports } from '@/state/lessonReports';

/** Signs out, but asks first if that would delete what couldn't be sent. Resolves to false if the member stays. */
export function useSignOut() {
  const confirm = useConfirm();
  return async () => {
    const sessionAtStart = session.get();
    const unsent = [
      hasUnsentReceipts() && "A gift that you paid isn't confirmed yet.",
      hasUnsentMessages() && "You have messages that weren't sent.",
      hasLeftovers() && 'Something that you wrote may not be saved yet.',
      (await hasUnsentReports()) && "Your progress in some lessons isn't saved yet.",
    ].filter(Boolean);
    // Sending the reports can show that the session has ended.
    if (session.get() !== sessionAtStart) return true;
    const isLeaving =
      !unsent.length ||
      (await confirm({
        title: 'Sign out anyway?',
        text: `${unsent.join(' ')} If you sign out, this is lost.`,
        button: 'Sign out',
        isDestructive: true,
      }));
    if (isLeaving) await logoutUser();
    return isLeaving;
  };
}
