import { useEffect, useState } from 'react';

import { reportChange } from '@/api';
import type { CommunityEventRecord } from '@/api/community/events';
import { openTypedLink } from '@/components/messages/openTypedLink';
import { TRY_AGAIN } from '@/features/items/useItems';
import { useCheckout } from '@/features/selling/checkout';
import { DAY } from '@/lib/units';
import { buildSettings } from '@/platform/buildValues';
import { showSnackbar } from '@/state/snackbar';
import { useAppSelector } from '@/state/store';

import { buttonOf, destinationOf } from './eventRules';

/** The label of an event's button, if it has one. Re-renders when the event starts. */
export function useEventButton(event: Partial<CommunityEventRecord> = {}) {
  const { start_time } = event;
  const isOwner = useAppSelector(({ communityMetadata }) => !!communityMetadata.isOwner);
  const [now, setNow] = useState(Date.now);
  const hasStarted = !!start_time && now > start_time;
  useEffect(() => {
    if (!start_time || now > start_time) return;
    // A delay of more than 24 days overflows, and the timer would fire at once.
    const timer = setTimeout(() => setNow(Date.now()), Math.min(start_time + 1 - Date.now(), DAY));
    return () => clearTimeout(timer);
  }, [start_time, now]);
  return { label: buttonOf(event, { isOwner, hasStarted }), hasStarted };
}

/** Returns the button's action. Members register in the browser, and whatever shows events is read again after that. */
export function useJoinEvent(registeredAt?: number) {
  const isPremium = useAppSelector(({ communityMetadata }) => !!communityMetadata.user_purchased_master_package);
  const openAndWait = useCheckout(() => reportChange(['events']), { boughtAt: registeredAt });
  return (event: CommunityEventRecord) => {
    const { url, refusal } = destinationOf(event, isPremium, buildSettings.eventHost);
    if (refusal) showSnackbar(refusal);
    else openAndWait(() => openTypedLink(url, TRY_AGAIN));
  };
}
