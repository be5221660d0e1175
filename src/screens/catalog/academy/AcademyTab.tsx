import { useFocusEffect } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { errorMessage } from '@/api';
import { Button } from '@/components/buttons/Button';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { LongList } from '@/components/lists/LongList';
import { ErrorView } from '@/components/query/QueryView';
import { navigate } from '@/navigation/rootNavigation';
import { sendEvent } from '@/state/analytics';

import { noProducts } from '../emptyTexts';
import { idOf, type Item } from '../kinds';
import { CARD_ROW_HEIGHT, CardRow, CardSkeleton, listEnd, page } from '../OfferingCard';
import { useDisclaimer } from '../useDisclaimer';
import { usePackagesSheet } from '../usePackagesSheet';
import { type CourseGroup, FLAGS, FULL_LISTS, NO_COURSES, useCourses } from './useCourses';

const VIEW_ALL = { bought: 'View all purchased courses', offered: 'View all course offerings' };

/** A row without a course ends its group. */
type Row = { key: string; group: CourseGroup; course?: Item };

const rowsOf = (group: CourseGroup): Row[] => [
  ...group.items.map((course, index) => ({ key: `${group.side} ${idOf(course) || index}`, group, course })),
  ...(group.hasMore || group.error ? [{ key: group.side, group }] : []),
];

const GroupEnd = ({ side, error, retry }: CourseGroup) =>
  error ? (
    <ErrorView message={errorMessage(error)} onRetry={retry} />
  ) : (
    <View style={styles.button}>
      <Button label={VIEW_ALL[side]} onPress={() => navigate(FULL_LISTS[side])} />
    </View>
  );

const trackOpening = () => void sendEvent('Opened Bottomtab', { Tab: 'Academy' });

/** The member's courses, then those on offer. */
export function AcademyTab({ title }: { title: string }) {
  const query = useCourses(12);
  const { sheet, openPackageSheet } = usePackagesSheet();
  const { dialog, showDisclaimer } = useDisclaimer();
  useFocusEffect(trackOpening);

  return (
    <View style={page}>
      {title.toLowerCase() !== 'academy' && <CommunityScreenHeader title={title} hideBack titleLeft margin={20} />}
      <LongList
        query={{ ...query, data: query.data?.flatMap(rowsOf) }}
        keyExtractor={({ key }) => key}
        renderItem={({ item: { group, course } }) =>
          course ? (
            <CardRow kind="courses" item={course} {...FLAGS[group.side]} {...{ openPackageSheet, showDisclaimer }} />
          ) : (
            <GroupEnd {...group} />
          )
        }
        estimatedItemSize={CARD_ROW_HEIGHT}
        contentContainerStyle={styles.content}
        loading={<CardSkeleton />}
        empty={noProducts('No courses present', NO_COURSES)}
        end={listEnd}
      />
      {sheet}
      {dialog}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 12 },
  button: { paddingHorizontal: 20, paddingVertical: 8 },
});
