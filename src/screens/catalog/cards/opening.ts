import type { CourseCardItem } from '@/api/records';
import { showToast } from '@/components/messages/toast';
import { startPolling, stopPolling } from '@/components/query/polling';
import { openOutside } from '@/platform/openOutside';
import { sendEvent } from '@/state/analytics';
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

/** Opens a package's buy page in the browser. The lists are refetched when the member returns. */
export async function openPackagePage(refCode: string | undefined) {
  const { domain } = store.getState().community;
  if (!domain || !refCode || !(await openOutside(createUrl(domain, refCode)))) {
    return showToast("This page can't be opened.", '', 'danger');
  }
  const polling = startPolling(() => {
    stopPolling(polling);
    for (const queryKey of [queryKeys.purchases, queryKeys.ownOfferings]) {
      void queryClient.invalidateQueries({ queryKey });
    }
  });
}
