import type { ScreenProps } from '@/navigation/params';

import { lockedMessageCalls } from './kinds';
import { OfferEditor } from './OfferEditor';
import { editors } from './offerForm';

export default function AddOffer({ route: { params } }: ScreenProps<'AddOffer'>) {
  const { lockedMessageID, currentPrice, editOffer, initialOffer } = params ?? {};
  return (
    <OfferEditor
      editor={editors.lockedMessage}
      calls={lockedMessageCalls}
      offeringId={lockedMessageID}
      price={currentPrice}
      allowsFlatDiscount
      editOffer={editOffer}
      initialOffer={initialOffer}
    />
  );
}
