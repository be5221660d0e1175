import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import type { OfferEntry } from '@/api/account/coupons';
import { IconButton } from '@/components/buttons/IconButton';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { shareUrl } from '@/features/selling/links';
import { withQuery } from '@/platform/address';
import { os } from '@/platform/os';
import { sendEvent } from '@/state/analytics';

import { type Fact, offerFacts, offerShareWords } from './offerRules';
import { useOptimisticAction } from './useOptimisticAction';

export const CodeChip = ({ code }: { code: string }) => <PlainText style={styles.chip}>{code}</PlainText>;

export const Facts = ({ facts }: { facts: Fact[] }) => (
  <View style={styles.facts}>
    {facts.map(([label, value, icon]) => (
      <View key={label} style={styles.fact}>
        {icon && <Ionicons aria-hidden name={icon} size={18} color={palette.grayLight} />}
        <Text style={textStyles.note}>{label}</Text>
        <Text style={styles.value}>{value}</Text>
      </View>
    ))}
  </View>
);

type Props = {
  offers: OfferEntry[];
  /** Ends all offers. */
  isOfferingExpired?: boolean;
  factsOf?: typeof offerFacts;
  /** The offering's web page. Without it the coupons can't be shared. */
  link: string | undefined;
  /** The offering's link code, for analytics. */
  refcode?: string;
  onEdit: (offer: OfferEntry) => void;
  /** Sends the request, and rejects on failure. */
  expire: (offerId: string) => Promise<unknown>;
};

/** An offering's coupons as its owner sees them, to edit, expire and share. */
export function OfferList({
  offers,
  isOfferingExpired = false,
  factsOf = offerFacts,
  link,
  refcode,
  onEdit,
  expire,
}: Props) {
  const [expiredIds, expireOffer] = useOptimisticAction({
    question: 'Are you sure you want to expire this offer?',
    request: expire,
    done: 'Offer expired successfully!',
    failed: 'Unable to expire offer. Please try again later',
  });

  const share = (item: OfferEntry) =>
    shareUrl(link && withQuery(link, { code: item.code }), offerShareWords(item), () =>
      sendEvent('Share Promo Code', { refcode, loggedIn: true, mode: 'mobile', platform: os, item }),
    );

  return offers.map((offer) => {
    const { _id, code } = offer;
    const isExpired = !!offer.expired || expiredIds.includes(_id);
    const hasEnded = isExpired || isOfferingExpired;
    const color = themeColors.primary_color;
    return (
      <View key={_id} testID="offer" style={styles.offer}>
        <View style={styles.head}>
          <CodeChip code={code} />
        </View>
        <Facts facts={factsOf(offer, hasEnded)} />
        {isExpired && <Text style={styles.expired}>This offer is expired</Text>}
        {!hasEnded && (
          <View style={styles.actions}>
            <IconButton icon="create-outline" label={`Edit ${code}`} color={color} onPress={() => onEdit(offer)} />
            <IconButton
              icon="stop-circle-outline"
              label={`Expire ${code}`}
              color={color}
              onPress={() => expireOffer(_id)}
            />
            {!!link && (
              <IconButton
                icon="share-social-outline"
                label={`Share ${code}`}
                color={color}
                onPress={() => void share(offer)}
              />
            )}
          </View>
        )}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  chip: {
    ...textStyles.label,
    fontSize: 14,
    paddingHorizontal: 12,
    paddingVertical: 4,
    overflow: 'hidden',
    borderRadius: 8,
    color: palette.pureWhite,
    backgroundColor: palette.offerGreen,
  },
  facts: { gap: 8 },
  fact: { flexDirection: 'row', gap: 8 },
  value: { ...textStyles.label, flex: 1, fontSize: 14, lineHeight: 20, textAlign: 'right' },
  offer: { gap: 12, padding: 12, borderWidth: 1, borderRadius: 12, borderColor: palette.seperator },
  head: { alignItems: 'flex-start' },
  expired: { ...textStyles.note, textAlign: 'center', color: '#DD2C00' },
  actions: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    marginBottom: -12,
    borderTopWidth: 1,
    borderColor: palette.seperator,
  },
});
