import { StyleSheet, Text as PlainText, View } from 'react-native';

import { forSpaces } from '@/api';
import type { JobOpportunityRecord } from '@/api/community/jobs';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { useAdditions } from '@/components/forms/additions';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { LongList } from '@/components/lists/LongList';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { untilTotal } from '@/features/items/pages';
import { deletionOf, useItems } from '@/features/items/useItems';
import { navigate } from '@/navigation/rootNavigation';
import { useSpaceScope } from '@/state/community/requests';
import { queryKeys } from '@/state/queryKeys';
import { useAppSelector } from '@/state/store';

import { Card, CardSkeleton, listStyles } from '../lists/Card';
import { JobSummary } from './JobSummary';
import { useMayManageJobs } from './useMayManageJobs';

function JobCard({ job, onDelete }: { job: JobOpportunityRecord; onDelete: () => void }) {
  const mayManage = useMayManageJobs();
  const open = () => navigate('OppurtunityView', { item: job });
  const edit = () => navigate('AddOppurtunity', { currentItem: job });
  const actions = mayManage && (
    <View style={styles.actions}>
      <IconButton icon="create-outline" label={`Edit ${job.title}`} color={palette.grayLight} onPress={edit} />
      <IconButton icon="trash-outline" label={`Delete ${job.title}`} color={palette.grayLight} onPress={onDelete} />
    </View>
  );
  return (
    <Card onPress={open} style={listStyles.padded}>
      <JobSummary job={job} actions={actions}>
        <Touchable label={job.title} onPress={open} style={styles.title}>
          <PlainText numberOfLines={2} style={textStyles.heading}>
            {job.title}
          </PlainText>
        </Touchable>
      </JobSummary>
    </Card>
  );
}

export default function ListOppurtunities() {
  const mayManage = useMayManageJobs();
  const hasSpaces = useAppSelector(({ communityMetadata }) => !!communityMetadata.has_spaces);
  const { community_id, space_id } = useSpaceScope();
  const confirm = useConfirm();
  const { query, remove } = useItems({
    queryKey: [...queryKeys.plugins, 'jobs', community_id, space_id],
    limit: 10,
    read: (page) => forSpaces(hasSpaces, 'jobsFetch')({ ...page, space_id }),
    hasMore: untilTotal,
  });

  async function askToDelete(_id: string) {
    if (!(await confirm(deletionOf('Opportunity')))) return;
    remove(_id, forSpaces(hasSpaces, 'jobOppurtunityDelete')({ _id, space_id }));
  }

  return (
    <View style={listStyles.screen}>
      <ScreenHeader title="Jobs" addItem={mayManage} goAddItem={() => navigate('AddOppurtunity')} />
      <LongList
        key={useAdditions()}
        query={query}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => <JobCard job={item} onDelete={() => void askToDelete(item._id)} />}
        estimatedItemSize={228}
        onEndReachedThreshold={0.5}
        loading={<CardSkeleton />}
        empty={{ icon: 'briefcase-outline', mainText: 'No Jobs', subText: 'There are no Jobs added yet.' }}
        contentContainerStyle={listStyles.content}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Negative margins keep the touch targets from adding to the card's spacing.
  title: { marginVertical: -10, paddingVertical: 10 },
  actions: { flexDirection: 'row', margin: -10, marginLeft: 0 },
});
