import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import type { AffiliateLedgerEntry } from '@/api/account/affiliates';
import { Touchable } from '@/components/buttons/Touchable';
import { DeadEnd } from '@/components/DeadEnd';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { LoadMoreList } from '@/components/lists/LoadMoreList';
import { RoundIcon } from '@/components/overlays/sheetParts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { formatTime } from '@/lib/format/time';
import type { AffiliateLedgerParams, CreatorRoutes } from '@/navigation/params/creator';
import { navigate } from '@/navigation/rootNavigation';

import { signedReward } from './affiliates';
import { Subscription } from './Subscription';
import { NOTHING_SHARED, useAffiliateRows } from './useAffiliateRows';

const TITLE = 'Affiliate Ledger';

function Transaction({ entry: { purchased_by: userID, reward = 0, ...entry } }: { entry: AffiliateLedgerEntry }) {
  const name = entry.purchased_by_user_name || 'ZoveUser';
  const time = formatTime(entry.updatedAt, 'MMM DD, hh:mm A');
  return (
    <Touchable
      highlight
      label={`${name}, ${time}, ${signedReward(reward)}`}
      disabled={!userID}
      onPress={() => navigate('Profile', { userID })}
      style={styles.row}
    >
      <RoundIcon name="star" />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={textStyles.label}>
          {name}
        </Text>
        <Text style={textStyles.caption}>
          {time} {userID ? <Text style={styles.view}>View</Text> : null}
        </Text>
      </View>
      <Text style={[textStyles.label, { color: reward > 0 ? palette.gain : palette.loss }]}>
        {signedReward(reward)}
      </Text>
    </Touchable>
  );
}

function Ledger({ offering }: { offering: AffiliateLedgerParams }) {
  const { offeringId: offering_id, offeringType: offering_type } = offering;
  const query = useAffiliateRows([offering_type, offering_id], (page) =>
    asPromise(accountApi.fetchAffiliateLedgerData, { offering_type, offering_id, ...page }),
  );
  const header = (
    <View>
      <View style={styles.band}>
        <Subscription offering={offering} />
      </View>
      <Text role="heading" style={styles.heading}>
        Affiliate Earnings
      </Text>
    </View>
  );
  return (
    <View style={styles.page}>
      <ScreenHeader title={TITLE} />
      <LoadMoreList
        query={query}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => <Transaction entry={item} />}
        estimatedItemSize={69}
        empty={NOTHING_SHARED}
        ListHeaderComponent={header}
      />
    </View>
  );
}

/** The rewards that one shared offering has earned the member. */
export default function AffiliateLedger() {
  const { params } = useRoute<RouteProp<CreatorRoutes, 'AffiliateLedger'>>();
  if (!params?.offeringId)
    return <DeadEnd title={TITLE} text="Choose an offering on your affiliate dashboard first." />;
  return <Ledger offering={params} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.pureWhite },
  band: { backgroundColor: palette.blueBackground },
  heading: { ...textStyles.heading, padding: 16, paddingBottom: 4 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: palette.seperator,
    // A row without a buyer is disabled, but must stay readable.
    opacity: 1,
  },
  texts: { flex: 1, gap: 2 },
  view: { color: palette.transactionLink },
});
