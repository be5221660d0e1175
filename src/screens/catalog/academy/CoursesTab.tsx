import Ionicons from '@expo/vector-icons/Ionicons';
import { ScrollView, StyleSheet, View } from 'react-native';

import { errorMessage } from '@/api';
import { Touchable } from '@/components/buttons/Touchable';
import { PullToRefresh } from '@/components/lists/PullToRefresh';
import { RowBoundary } from '@/components/lists/RowBoundary';
import { usePullToRefresh } from '@/components/lists/usePullToRefresh';
import { ErrorView, QueryView } from '@/components/query/QueryView';
import { useWindowWidth } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { Header } from '@/features/home/Header';
import { navigate } from '@/navigation/rootNavigation';
import { isOwnerRole } from '@/state/community/rights';
import { useAppSelector } from '@/state/store';

import type { CardProps } from '../cards/cardRules';
import { noProducts } from '../emptyTexts';
import { idOf } from '../kinds';
import { CardSkeleton, OfferingCard, page } from '../OfferingCard';
import { usePackagesSheet } from '../usePackagesSheet';
import { type CourseGroup, FLAGS, FULL_LISTS, NO_COURSES, useCourses } from './useCourses';

const HEADINGS = {
  bought: { title: 'Purchased Courses', icon: 'school-outline' },
  offered: { title: 'Available Courses', icon: 'desktop-outline' },
} as const;

type Props = Pick<CardProps, 'openPackageSheet'> & { group: CourseGroup; isVertical: boolean };

function CourseSection({ group: { side, items, error, retry }, isVertical, openPackageSheet }: Props) {
  const { title, icon } = HEADINGS[side];
  const width = useWindowWidth();
  const cardWidth = isVertical || items.length === 1 ? width - 40 : Math.round((width * 2) / 3);
  const cards = items.map((item) => (
    <View key={idOf(item)} style={{ width: cardWidth }}>
      <RowBoundary item={item}>
        <OfferingCard kind="courses" item={item} {...FLAGS[side]} openPackageSheet={openPackageSheet} />
      </RowBoundary>
    </View>
  ));
  return (
    <View>
      <View style={styles.heading}>
        <Ionicons aria-hidden name={icon} size={22} color={palette.textBlack} />
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Touchable label={`View all, ${title}`} onPress={() => navigate(FULL_LISTS[side])} style={styles.all}>
          <Text style={styles.allText}>View all</Text>
          <Ionicons name="chevron-forward" size={16} color={themeColors.primary_color} />
        </Touchable>
      </View>
      {error ? (
        <ErrorView message={errorMessage(error)} onRetry={retry} />
      ) : isVertical ? (
        <View style={styles.cards}>{cards}</View>
      ) : (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
          {cards}
        </ScrollView>
      )}
    </View>
  );
}

export default function CoursesTab() {
  const isAdmin = useAppSelector(({ community }) => isOwnerRole(community.follower_roles?.name));
  const query = useCourses(10, !isAdmin);
  const pull = usePullToRefresh(query.refetch);
  const { sheet, openPackageSheet } = usePackagesSheet();
  return (
    <View style={page}>
      <Header headerDesc isFeed />
      <QueryView
        query={query}
        loading={<CardSkeleton />}
        isEmpty={({ length }) => !length}
        empty={noProducts('', NO_COURSES)}
      >
        {(groups) => (
          <ScrollView refreshControl={<PullToRefresh {...pull} />} contentContainerStyle={styles.content}>
            {groups.map((group) => (
              <CourseSection
                key={group.side}
                group={group}
                isVertical={!groups.some(({ side, items }) => side === 'bought' && items.length)}
                openPackageSheet={openPackageSheet}
              />
            ))}
          </ScrollView>
        )}
      </QueryView>
      {sheet}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 8, paddingTop: 8, paddingBottom: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 20 },
  title: { ...textStyles.label, flex: 1 },
  all: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  allText: { ...textStyles.label, fontSize: 14, color: themeColors.primary_color },
  cards: { gap: 16, paddingHorizontal: 20, paddingTop: 4, paddingBottom: 8 },
});
