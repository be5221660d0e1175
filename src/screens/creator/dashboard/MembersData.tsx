import Ionicons from '@expo/vector-icons/Ionicons';
import { skipToken, useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';

import { communityApi, requireRecord } from '@/api';
import type { IconName } from '@/components/icons';
import { QueryView } from '@/components/query/QueryView';
import { NumberFormatComp } from '@/components/text/NumberFormatComp';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { useAppSelector } from '@/state/store';

import { analyticMetrics, getPercentageIncreaseOrDecrease } from './insights';
import { isFromToday } from './tabData';
import { useRefetchInFront } from './useRefetchInFront';

async function fetchInsights(id: string) {
  const date = new Date().toISOString();
  const body = { communityId: id, analyticMetrics, date, offeringId: id, offeringType: 'community' } as const;
  return requireRecord(await communityApi.fetchCommunityInsights(body), 'data').data;
}

type CardProps = { label: string; icon: IconName; count?: number; previous?: number; period?: string };

function Card({ label, icon, count, previous, period }: CardProps) {
  const delta = getPercentageIncreaseOrDecrease(previous, count);
  const color = delta?.type === 'up' ? palette.green : palette.red;
  return (
    <View testID={`insight:${label}`} style={styles.card}>
      <View style={styles.texts}>
        <Text style={textStyles.note}>{label}</Text>
        <NumberFormatComp number={count} textStyle={styles.count} />
        {delta && (
          <View
            accessible
            role="img"
            aria-label={`${delta.type} ${delta.percentage} % ${period}`}
            style={styles.comparison}
          >
            <Text style={[textStyles.note, { color }]}>{`${delta.percentage} %`}</Text>
            <Ionicons name={`arrow-${delta.type}`} size={16} color={color} />
            <Text style={textStyles.note}>{period}</Text>
          </View>
        )}
      </View>
      <View aria-hidden style={styles.icon}>
        <View style={styles.tint} />
        <Ionicons name={icon} size={20} color={themeColors.primary_color} />
      </View>
    </View>
  );
}

export function MembersData() {
  const id = useAppSelector(({ community }) => community.community_id);
  const insights = useQuery({
    queryKey: ['memberInsights', id],
    queryFn: id ? () => fetchInsights(id) : skipToken,
    gcTime: 0,
  });
  useRefetchInFront(insights, () => !isFromToday(insights.dataUpdatedAt));

  // After a failed refetch the counts could be yesterday's, labelled "Today".
  return (
    <QueryView query={insights.error ? { ...insights, data: undefined } : insights}>
      {(counts) => (
        <ScrollView tabIndex={0} style={styles.page} contentContainerStyle={styles.content}>
          <Text accessibilityRole="header" style={textStyles.heading}>
            Members
          </Text>
          <Card label="Total Members" icon="people" count={counts.UserJoinedTillNow} />
          <Card label="Joined Today" icon="person-add" count={counts.UserJoinedCount} />
          <Card label="Joined in Last 7 Days" icon="person-add" count={counts.UserJoinedLast7DaysCount} />
          <Text accessibilityRole="header" style={styles.nextHeading}>
            Active Users
          </Text>
          <Card
            label="Today"
            icon="pulse"
            count={counts.DAUCount}
            previous={counts.PreviousDayDAUCount}
            period="vs. Yesterday"
          />
          <Card
            label="This Month"
            icon="calendar"
            count={counts.MAUCount}
            previous={counts.PreviousMonthMAUCount}
            period="vs. Last Month"
          />
        </ScrollView>
      )}
    </QueryView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: palette.blueBackground },
  content: { padding: 16, gap: 12 },
  nextHeading: { ...textStyles.heading, marginTop: 12 },
  card: { flexDirection: 'row', gap: 8, padding: 16, borderRadius: 12, backgroundColor: palette.pureWhite },
  texts: { flex: 1 },
  count: { fontSize: 34, lineHeight: 42, fontWeight: '300', color: palette.textBlack },
  comparison: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  icon: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  tint: { position: 'absolute', inset: 0, borderRadius: 8, opacity: 0.12, backgroundColor: themeColors.primary_color },
});
