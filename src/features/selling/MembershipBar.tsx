import type { ReactNode } from 'react';

import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';

import { BuyBar } from './BuyBar';

type Props = { /** Undefined if the membership isn't on sale. */ onPress?: () => void; children?: ReactNode };

/** The bar of an offering that comes with the membership, whose page names the price. */
export const MembershipBar = ({ onPress, children }: Props) => (
  <BuyBar icon="star" label="SUBSCRIBE" onPress={onPress}>
    <Text style={textStyles.note}>Only for premium members</Text>
    {children}
  </BuyBar>
);
