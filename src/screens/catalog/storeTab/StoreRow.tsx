import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { errorMessage } from '@/api';
import { TabRow } from '@/components/buttons/TabRow';
import { Touchable } from '@/components/buttons/Touchable';
import { Loader } from '@/components/query/Loader';
import { ErrorView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { navigate } from '@/navigation/rootNavigation';

import { Wash } from '../cards/cardParts';
import { idOf, type Item, titleOf } from '../kinds';
import { COURSE_TABS } from '../lists/lists';
import { type CardFlags, CardRow } from '../OfferingCard';
import { useTabNames } from '../queries';
import type { Side } from '../sources';
import { type Section, SECTIONS, type StoreKind } from './sections';

type Row = { key: string; kind: StoreKind } & (
  | { type: 'heading'; hasTabs?: boolean }
  | { type: 'more' }
  | { type: 'card'; item: Item; index: number }
  | ({ type: 'failure' } & NonNullable<Section['failure']>)
);

export function rowsOf({ kind, items = [], hasMore, failure }: Section, hasCourseTabs: boolean): Row[] {
  const row = <Type extends Row['type']>(type: Type, id = '') => ({ key: `${kind} ${type} ${id}`, kind, type });
  if (failure) return [row('heading'), { ...row('failure'), ...failure }];
  return [
    { ...row('heading'), hasTabs: hasCourseTabs && kind === 'courses' },
    ...items.map((item, index) => ({ ...row('card', idOf(item) || `${index}`), item, index })),
    ...(hasMore ? [row('more')] : []),
  ];
}

export function StoreRow({ row, side, flags }: { row: Row; side: Side; flags: CardFlags }) {
  const { kind } = row;
  const title = titleOf(useTabNames(), kind);
  switch (row.type) {
    case 'heading':
      return (
        <View style={styles.head}>
          <Wash colors={SECTIONS[kind].colors} style={styles.heading}>
            <Text role="heading" style={textStyles.label}>
              {title}
            </Text>
          </Wash>
          {row.hasTabs && (
            <TabRow
              labels={COURSE_TABS.map(({ label = '' }) => label)}
              selected={0}
              onSelect={(index) => navigate('CoursePurchases', { selectedTab: index + 1 })}
            />
          )}
        </View>
      );
    case 'card':
      return <CardRow kind={kind} item={row.item} index={row.index} {...flags} />;
    case 'failure':
      return row.error ? <ErrorView isPart message={errorMessage(row.error)} onRetry={row.retry} /> : <Loader />;
    case 'more':
      return (
        <Touchable label={`View all, ${title}`} onPress={() => navigate(SECTIONS[kind][side])} style={styles.more}>
          <Text style={styles.moreText}>View all</Text>
          <Ionicons name="chevron-forward" size={16} color={themeColors.primary_color} />
        </Touchable>
      );
  }
}

const styles = StyleSheet.create({
  head: { paddingVertical: 8 },
  heading: { paddingHorizontal: 20, paddingVertical: 12 },
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  moreText: { ...textStyles.label, color: themeColors.primary_color },
});
