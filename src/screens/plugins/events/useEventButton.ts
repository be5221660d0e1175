import type { CommunityEventRecord } from '@/api/community/events';
import { openTypedLink } from '@/components/messages/openTypedLink';
import { showTryAgain, TRY_AGAIN } from '@/features/items/useItems';
import { useReceipt } from '@/features/selling/checkout';
import { useClock } from '@/lib/clock';
import { buildSettings } from '@/platform/buildValues';
import { openSalesPage } from '@/state/links/salesPage';
import { showSnackbar } from '@/state/snackbar';
import { store, useAppSelector } from '@/state/store';

import { buttonOf, destinationOf, isRegistered } from './eventRules';

/** An event's button. Without a label it has none. Re-renders when the event starts. */
export function useEventButton(event: Partial<CommunityEventRecord> = {}) {
  const { start_time } = event;
  const isOwner = useAppSelector(({ communityMetadata }) => !!communityMetadata.isOwner);
  const hasStarted = useClock((now) => !!start_time && now >= start_time);
  const receipt = useReceipt(isRegistered(event));

  /** Members register in the browser. */
  function onPress() {
    const isPremium = !!store.getState().communityMetadata.user_purchased_master_package;
    const { url, refusal } = destinationOf(event, isPremium, buildSettings.eventHost);
    if (refusal) showSnackbar(refusal);
    else if (event.state?.is_request_basis) void openTypedLink(url, TRY_AGAIN);
    else if (url) void openSalesPage(url, [receipt]);
    else showTryAgain();
  }
  return { label: buttonOf(event, { isOwner, hasStarted }), hasStarted, onPress };
}
