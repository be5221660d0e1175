import type { CourseRecord } from '@/api/account/courses';
import { checkoutAddress, useCheckout } from '@/features/selling/checkout';
import { useMasterCheckout } from '@/features/selling/useMasterCheckout';
import { mayOpenLesson } from '@/state/lessonProgress';
import { useAppSelector } from '@/state/store';

import { isCovered, isOnSale } from './courseRules';

type Query = { data: CourseRecord | undefined; dataUpdatedAt: number; refetch: () => Promise<unknown> };

/** `purchaseCourse` opens the checkout. It is undefined unless the viewer can buy the course. */
export function usePurchase({ data, dataUpdatedAt, refetch }: Query, code?: string) {
  const hasMasterSubscription = useAppSelector((state) => state.communityMetadata.is_master_subscription_enabled);
  const isGated = !!data && isCovered(data, hasMasterSubscription);
  const canBuy = !!data && !mayOpenLesson(data) && isOnSale(data);
  const checkOut = useCheckout(refetch, { boughtAt: data?.purchasedFlag ? dataUpdatedAt : 0 });
  const subscribe = useMasterCheckout(canBuy);
  return {
    isGated,
    purchaseCourse: canBuy ? () => checkOut(isGated ? subscribe : checkoutAddress(data, { code })) : undefined,
  };
}
