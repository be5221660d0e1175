import type { ScreenProps } from '@/navigation/params';

import { couponKinds } from './kinds';
import { OfferEditor } from './OfferEditor';
import { editors } from './offerForm';

export default function AddOfferSubscription({ route: { params } }: ScreenProps<'AddOfferSubscription'>) {
  const { channelID, channelType, offeringPrice, offeringPlans, editOffer, initialOffer } = params ?? {};
  return (
    <OfferEditor
      editor={editors.subscription}
      calls={channelType && couponKinds[channelType]}
      offeringId={channelID}
      price={offeringPrice}
      allowsFlatDiscount={(offeringPlans?.length ?? 0) <= 1}
      editOffer={editOffer}
      initialOffer={initialOffer}
    />
  );
}
