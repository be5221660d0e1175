import type { CourseRecord } from '@/api/account/courses';
import { checkoutAddress, useReceipt } from '@/features/selling/checkout';
import { mayOpenLesson } from '@/state/lessonProgress';
import { membership } from '@/state/links/purchases';
import { openMasterSubscriptionURL, openUrl } from '@/state/links/salesPage';
import { useAppSelector } from '@/state/store';

import { isCovered, isOnSale } from './courseRules';

/** `purchaseCourse` opens the checkout. It is undefined unless the viewer can buy the course. */
export function usePurchase(course: CourseRecord | undefined, code?: string) {
  const hasMasterSubscription = useAppSelector((state) => state.communityMetadata.is_master_subscription_enabled);
  const receipt = useReceipt(course?.purchasedFlag);
  const isGated = !!course && isCovered(course, hasMasterSubscription);
  const canBuy = !!course && !mayOpenLesson(course) && isOnSale(course);

  function purchaseCourse() {
    if (isGated) void openMasterSubscriptionURL(undefined, [membership, receipt]);
    else if (course) openUrl(checkoutAddress(course, { code }), receipt);
  }
  return { isGated, purchaseCourse: canBuy ? purchaseCourse : undefined };
}
