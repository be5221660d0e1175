import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import { Button } from '@/components/buttons/Button';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { QueryView } from '@/components/query/QueryView';
import { useRefetchError } from '@/components/query/useRefetchError';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { useReceipt } from '@/features/selling/checkout';
import { formatTime } from '@/lib/format/time';
import { openMasterSubscriptionURL } from '@/state/links/salesPage';
import { useAppSelector } from '@/state/store';

import { page } from '../OfferingCard';
import { keyOf } from '../sources';

export default function MasterSubscription() {
  const ref_code = useAppSelector(({ communityMetadata }) => communityMetadata.package_c_url_identifier) ?? '';
  const query = useQuery({
    queryKey: keyOf('bought', 'masterPackage', ref_code),
    queryFn: async () => (await communityApi.fetchPackage({ ref_code })).data,
    gcTime: 0,
  });
  useRefetchError(query);
  const receipt = useReceipt(query.data?.expiry);

  return (
    <View style={page}>
      <ScreenHeader title="Subscription" />
      <QueryView query={query}>
        {({ period_type, expiry }) => (
          <ScrollView contentContainerStyle={styles.content}>
            {period_type === 'one time' ? (
              <View style={styles.card}>
                <Ionicons aria-hidden name="infinite" size={24} color={themeColors.primary_color} />
                <Text style={styles.label}>Congrats! You have Lifetime Access.</Text>
              </View>
            ) : (
              <>
                <View style={styles.card}>
                  <Ionicons aria-hidden name="calendar-outline" size={24} color={themeColors.primary_color} />
                  <Text style={styles.label}>{'Expiry '}</Text>
                  <Text style={textStyles.body}>{formatTime(expiry, 'DD MMM YYYY')}</Text>
                </View>
                <Button
                  label="Extend Subscription"
                  onPress={() => void openMasterSubscriptionURL(undefined, [receipt])}
                />
              </>
            )}
          </ScrollView>
        )}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 16 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 12,
    backgroundColor: palette.pureWhite,
  },
  label: { ...textStyles.title, flex: 1, fontSize: 16, lineHeight: 22 },
});
