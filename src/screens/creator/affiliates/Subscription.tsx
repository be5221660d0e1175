import { StyleSheet, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { VerifiedBadge } from '@/features/people/VerifiedBadge';
import { FoldedDescription } from '@/features/selling/FoldedDescription';
import { shareUrl } from '@/features/selling/links';
import type { AffiliateLedgerParams } from '@/navigation/params/creator';
import { navigate } from '@/navigation/rootNavigation';

import { shareWordsOf } from './affiliates';
import { OffeingType, SellingState } from './badges';

/** The ledger's header card: the shared offering and its owner. */
export function Subscription({ offering }: { offering: AffiliateLedgerParams }) {
  const { c_n, c_d, urlToShare, userId } = offering;
  return (
    <View style={styles.card}>
      <Avatar uri={offering.c_pic} name={c_n} size={88} borderRadius={12} />
      <View style={styles.nameLine}>
        <Text role="heading" style={styles.name}>
          {c_n}
        </Text>
        {offering.verified && <VerifiedBadge size={18} />}
      </View>
      <Text style={textStyles.note}>{['by', offering.f_n, offering.l_n].filter(Boolean).join(' ')}</Text>
      <Touchable
        label="View Profile"
        disabled={!userId}
        onPress={() => navigate('Profile', { userID: userId })}
        style={styles.profile}
      >
        <Text style={styles.profileText}>View Profile</Text>
      </Touchable>
      <SellingState status={offering.c_status} />
      <OffeingType type={offering.offeringType} c_type={offering.c_type} />
      {c_d ? (
        <View style={styles.description}>
          <Text style={textStyles.label}>Description</Text>
          <FoldedDescription text={c_d} />
        </View>
      ) : null}
      <IconButton
        icon="share-social"
        label="Share"
        size={20}
        color={themeColors.primary_color}
        disabled={!urlToShare}
        onPress={() => void shareUrl(`https://${urlToShare}`, shareWordsOf(offering))}
        style={styles.share}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 8, margin: 16, padding: 16, borderRadius: 12, backgroundColor: palette.pureWhite },
  nameLine: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { ...textStyles.heading, flexShrink: 1, textAlign: 'center' },
  profile: {
    justifyContent: 'center',
    paddingHorizontal: 24,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: themeColors.primary_color,
  },
  profileText: { ...textStyles.label, color: themeColors.primary_color },
  description: { alignSelf: 'stretch', gap: 4, marginTop: 8 },
  share: { position: 'absolute', top: 12, right: 12, borderRadius: 22, backgroundColor: palette.itemSep },
});
