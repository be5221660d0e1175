import type { CommunityEventRecord } from '@/api/community/events';
import { showTryAgain } from '@/features/items/useItems';
import { useClock } from '@/lib/clock';
import { typedLink } from '@/lib/format/links';
import { buildSettings } from '@/platform/buildValues';
import type { Receipt } from '@/state/links/purchases';
import { openSalesPage } from '@/state/links/salesPage';
import { showSnackbar } from '@/state/snackbar';
import { store, useAppSelector } from '@/state/store';

import { buttonOf, destinationOf } from './eventRules';

/** The label of an event's button, if it has one. Re-renders when the event starts. */
export function useEventButton(event: Partial<CommunityEventRecord> = {}) {
  const { start_time } = event;
  const isOwner = useAppSelector(({ communityMetadata }) => !!communityMetadata.isOwner);
  const hasStarted = useClock((now) => !!start_time && now >= start_time);
  return { label: buttonOf(event, { isOwner, hasStarted }), hasStarted };
}

/** The button's action. Members register in the browser. */
export function joinEvent(event: CommunityEventRecord, receipt?: Receipt) {
  const isPremium = !!store.getState().communityMetadata.user_purchased_master_package;
  const { url = '', refusal } = destinationOf(event, isPremium, buildSettings.eventHost);
  const address = typedLink(url);
  if (refusal) showSnackbar(refusal);
  else if (address) void openSalesPage(address, receipt && [receipt]);
  else showTryAgain();
}
