import { accountApi, asPromise, failWith } from '@/api';
import type { AffiliateData } from '@/api/records';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { useRequest } from '@/components/query/useRequest';
import { palette } from '@/config/palette';
import { showSnackbar, showSuccess } from '@/state/snackbar';

export type OwnerAction = {
  question: string;
  /** The label of the confirm button. */
  button: string;
  color: string;
  /** Rejects on failure. */
  request: () => Promise<unknown>;
  /** The success message. */
  done: string;
};

/**
 * Confirms an action, sends its request once and shows the outcome. After a success it stays busy until `refetch`
 * settles, so the old buttons can't be pressed again.
 */
export function useOwnerAction(refetch?: () => Promise<unknown>) {
  const confirm = useConfirm();
  const [isBusy, run] = useRequest(showSnackbar);

  async function perform({ question, button, color, request, done }: OwnerAction) {
    if (!(await confirm({ title: question, cancel: 'NO', button, color }))) return;
    await run(async () => {
      await request().catch((reason: unknown) => failWith(reason, 'Unable to proceed. Please try later!'));
      showSuccess(done);
      await refetch?.();
    });
  }
  return [isBusy, (action: OwnerAction) => void perform(action)] as const;
}

type Selling = Pick<OwnerAction, 'request' | 'done'>;

export const stopSelling = (noun: string, action: Selling): OwnerAction => ({
  question: `Are you sure you want to stop selling subscriptions for this ${noun}?`,
  button: 'STOP SELLING',
  color: palette.deepOrange,
  ...action,
});

export const resumeSelling = (noun: string, action: Selling): OwnerAction => ({
  question: `Are you sure you want to resume selling subscriptions for this ${noun}?`,
  button: 'RESUME SELLING',
  color: palette.offerGreen,
  ...action,
});

/** `onStopped` gets the programme in its new state, to put into the cached record. */
export const stopAffiliate = (
  noun: string,
  programme: AffiliateData,
  onStopped: (programme: AffiliateData) => void,
): OwnerAction => ({
  question: `Are you sure you want to stop affiliate for this ${noun}?`,
  button: 'STOP AFFILIATE',
  color: palette.deepOrange,
  async request() {
    const { offeringId, offeringType } = programme;
    const reply = await asPromise(accountApi.stopAutomationAffiliate, { offeringId, offeringType });
    onStopped({ ...programme, isActive: !!reply.message?.isActive });
  },
  done: `Stopped affiliate for this ${noun}!`,
});
