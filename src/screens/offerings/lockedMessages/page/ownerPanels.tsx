import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';

import type { LockedMessageRecord } from '@/api/account/lockedMessages';
import { IconButton } from '@/components/buttons/IconButton';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { copyLink, shareUrl } from '@/features/selling/links';
import { DashboardButton } from '@/features/selling/OwnerButtons';
import { navigate, push } from '@/navigation/rootNavigation';

import { lockedMessageCalls } from '../../coupons/kinds';
import { Facts, OfferList } from '../../coupons/OfferList';
import { offersOf } from '../../coupons/offerRules';
import { Notice } from '../content/cardParts';
import { linkOf, salesFacts, shareWords } from './messageRules';
import { EmptyLine, Panel } from './Panel';

type Props = { message: LockedMessageRecord };

export function AdminPanel({ message }: Props) {
  const link = linkOf(message);
  return (
    <Panel icon="settings-outline" title="ADMIN PANEL">
      {link && (
        <View style={styles.sharing}>
          <LinearGradient colors={['#f0c', '#339']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.pill}>
            <Text style={styles.link}>{link.replace('https://', '')}</Text>
          </LinearGradient>
          <View style={styles.buttons}>
            <DashboardButton
              icon="share-social"
              label="SHARE"
              onPress={() => void shareUrl(link, shareWords(message))}
            />
            <IconButton
              icon="copy-outline"
              label="Copy link"
              color={themeColors.primary_color}
              onPress={() => void copyLink(link)}
            />
          </View>
        </View>
      )}
      <Facts facts={salesFacts(message)} />
      <DashboardButton
        icon="people"
        label="MEMBER DASHBOARD"
        onPress={() => navigate('LockedMessageDashboard', { channelID: message.id, channelType: 'ZoveLockedMessage' })}
      />
    </Panel>
  );
}

export function OfferPanel({ message }: Props) {
  const { id: lockedMessageID, locked_message_price: currentPrice, messageExpired } = message;
  const offers = offersOf(message.offer_obj);
  return (
    <Panel icon="pricetags-outline" title="OFFER DASHBOARD">
      <OfferList
        offers={offers}
        isOfferingExpired={messageExpired}
        link={linkOf(message)}
        refcode={message.locked_message_refcode}
        onEdit={(initialOffer) => push('AddOffer', { lockedMessageID, editOffer: true, initialOffer, currentPrice })}
        expire={(offerId) => lockedMessageCalls.expire(lockedMessageID, offerId)}
      />
      {!offers.length && <EmptyLine text="No offers launched yet!" />}
      {messageExpired ? (
        <Notice text="This message is expired. No offers can be added when message is expired." />
      ) : (
        <DashboardButton
          icon="add"
          label="Add Offer"
          onPress={() => push('AddOffer', { lockedMessageID, currentPrice })}
        />
      )}
    </Panel>
  );
}

const styles = StyleSheet.create({
  sharing: { gap: 8 },
  pill: { paddingHorizontal: 16, paddingVertical: 12, borderRadius: 24 },
  link: { ...textStyles.label, fontSize: 14, textAlign: 'center', color: palette.pureWhite },
  buttons: { flexDirection: 'row', gap: 8 },
});
