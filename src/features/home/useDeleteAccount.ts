import { useConfirm } from '@/components/dialogs/useConfirm';
import { requestDeletion } from '@/state/chat/requestDeletion';

export function useDeleteAccount() {
  const confirm = useConfirm();
  return async () => {
    const isConfirmed = await confirm({
      title: 'Delete your account?',
      text: 'Support deletes accounts. Contact them, and they take care of it.',
      button: 'Contact support',
    });
    if (isConfirmed) await requestDeletion();
  };
}
