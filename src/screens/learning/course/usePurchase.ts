import type { CourseRecord } from '@/api/account/courses';
import { checkoutAddress, useReceipt } from '@/features/selling/checkout';
import { accessTo, isCovered } from '@/state/community/access';
import { mayOpenLesson } from '@/state/lessonProgress';
import { membership } from '@/state/links/purchases';
import { openMasterSubscriptionURL, openUrl } from '@/state/links/salesPage';
import { useAppSelector } from '@/state/store';

import { isOnSale } from './courseRules';

/** `purchaseCourse` opens the checkout. It is undefined unless the viewer can buy the course or the membership. */
export function usePurchase(course: CourseRecord = {}, code?: string) {
  const community = useAppSelector(({ communityMetadata }) => communityMetadata);
  const receipt = useReceipt(course.purchasedFlag);
  const { ignore_from_master_subscription, price } = course;
  const offering = { ignore_from_master_subscription, is_free: price === 0, isHeld: mayOpenLesson(course) };
  const isBundled = community.is_master_subscription_enabled;
  const access = accessTo(offering, community, isBundled);

  function purchaseCourse() {
    if (access === 'subscribe') void openMasterSubscriptionURL(undefined, [membership, receipt]);
    else openUrl(checkoutAddress(course, { code }), receipt);
  }
  return {
    access,
    /** The course is part of the membership, whoever looks at it. */
    isGated: isCovered(offering, isBundled),
    purchaseCourse: isOnSale(course) && ['buy', 'subscribe'].includes(access) ? purchaseCourse : undefined,
  };
}
