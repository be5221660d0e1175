import type { CourseCardItem } from '@/api/records';
import { showToast } from '@/components/messages/toast';
import { startPolling, stopPolling } from '@/components/query/polling';
import { MINUTE } from '@/lib/units';
import { openOutside } from '@/platform/openOutside';
import { sendEvent } from '@/state/analytics';
import { reloadUserSettings } from '@/state/auth/startUp';
import { createUrl, redirectToScreenFromURL } from '@/state/links/offeringLinks';
import { queryClient } from '@/state/queries';
import { queryKeys } from '@/state/queryKeys';
import { store } from '@/state/store';

import { type CardProps, linkOf, needsDisclaimer } from './cardRules';

export type CourseCardProps = CardProps<CourseCardItem> & { showDisclaimer?: () => void };

export function openCourse({ item, fromPurchases, showDisclaimer }: CourseCardProps) {
  if (showDisclaimer && needsDisclaimer(store.getState().communityMetadata, item, fromPurchases)) showDisclaimer();
  else void redirectToScreenFromURL(linkOf(item), {}, item, fromPurchases);
}

export function openAndTrackCourse(props: CourseCardProps) {
  const { id, title, duration, language, preview_pic, course_completion_percent } = props.item;
  openCourse(props);
  sendEvent('Opened Course', {
    CourseId: id,
    Title: title,
    Duration: duration,
    Language: language,
    PreviewPic: preview_pic,
    CompletionPercent: course_completion_percent,
  });
}

const PAYING_TIME = 15 * MINUTE;

let polling: ReturnType<typeof startPolling> | undefined;

/**
 * Refetches what a package unlocks when the app returns to the foreground. A member may come back once or twice before
 * paying, so it goes on until the first return after `PAYING_TIME`.
 */
export function refetchAfterPayment() {
  const until = Date.now() + PAYING_TIME;
  polling = startPolling(() => {
    if (Date.now() > until) stopPolling(polling);
    for (const queryKey of [queryKeys.purchases, queryKeys.ownOfferings]) {
      void queryClient.invalidateQueries({ queryKey });
    }
    // The package may be the master subscription, which the user settings report.
    const { package_url, user_purchased_master_package } = store.getState().communityMetadata;
    if (package_url && !user_purchased_master_package) reloadUserSettings().catch(() => {});
  }, polling);
}

/** Opens a package's buy page in the browser. */
export async function openPackagePage(refCode: string | undefined) {
  const { domain } = store.getState().community;
  if (domain && refCode && (await openOutside(createUrl(domain, refCode)))) refetchAfterPayment();
  else showToast("This page can't be opened.", '', 'danger');
}
