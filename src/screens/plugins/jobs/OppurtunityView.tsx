import { useNavigation } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text as PlainText, View } from 'react-native';

import { errorMessage, forSpaces, requireRecord } from '@/api';
import type { JobOpportunityRecord } from '@/api/community/jobs';
import { DeadEnd } from '@/components/DeadEnd';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { QueryView } from '@/components/query/QueryView';
import { useRefetchOnReturn } from '@/components/query/useRefetchOnReturn';
import { useRequest } from '@/components/query/useRequest';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { TRY_AGAIN } from '@/features/items/useItems';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/rootNavigation';
import { useSpaceScope } from '@/state/community/requests';
import { queryKeys } from '@/state/queryKeys';
import { showSnackbar } from '@/state/snackbar';
import { useAppSelector } from '@/state/store';

import { ActionBar } from '../lists/ActionBar';
import { listStyles } from '../lists/Card';
import { JobSummary } from './JobSummary';
import { useMayManageJobs } from './useMayManageJobs';

const outcomes = {
  applied: { mainText: 'Successfully Applied', doneText: 'OK' },
  noCV: { mainText: 'Please upload your resume which will be used to apply for this job', doneText: 'UPLOAD' },
};

export default function OppurtunityView({ route: { params } }: ScreenProps<'OppurtunityView'>) {
  const { _id: id, user_details } = params?.item ?? {};
  return id ? (
    <JobPage key={id} opportunityid={id} author={user_details} />
  ) : (
    <DeadEnd title="Job" text="This job can't be found." />
  );
}

/** `author` is the one on the card that was pressed: not every response names them. */
function JobPage({ opportunityid, author }: { opportunityid: string; author?: JobOpportunityRecord['user_details'] }) {
  const navigation = useNavigation();
  const client = useQueryClient();
  const mayManage = useMayManageJobs();
  const isOwner = useAppSelector(({ communityMetadata }) => !!communityMetadata.isOwner);
  const hasSpaces = useAppSelector(({ communityMetadata }) => !!communityMetadata.has_spaces);
  const { space_id } = useSpaceScope();

  const queryKey = [...queryKeys.plugins, 'job', opportunityid];
  const query = useQuery({
    queryKey,
    async queryFn() {
      const read = forSpaces(hasSpaces, 'fetchSingleOpportunity');
      const { data, userapplieddata } = await read({ opportunityid, space_id });
      return { job: requireRecord(data, '_id'), hasApplied: !!userapplieddata?.[0]?.status };
    },
    gcTime: 0,
  });
  useRefetchOnReturn(queryKey);
  const page = query.data;

  const [outcome, setOutcome] = useState<keyof typeof outcomes>();
  const [isApplying, run] = useRequest(showSnackbar);
  async function send() {
    try {
      await forSpaces(hasSpaces, 'applySingleOpportunity')({ opportunityid, space_id });
      return 'applied';
    } catch (reason) {
      if (errorMessage(reason) === 'no_cv_found') return 'noCV';
      throw reason;
    }
  }
  function show(reached: keyof typeof outcomes) {
    if (reached === 'applied') client.setQueryData(queryKey, page && { ...page, hasApplied: true });
    setOutcome(reached);
  }
  const apply = () => void run(send, show, TRY_AGAIN);

  function proceed() {
    setOutcome(undefined);
    if (outcome === 'applied') navigation.goBack();
    else navigate('UserProfileSettings');
  }

  return (
    <View style={listStyles.screen}>
      <ScreenHeader
        showCustomIcon={mayManage && !!page}
        customIconName="create-outline"
        customIconLabel="Edit job"
        onSubmit={() => navigate('AddOppurtunity', { currentItem: page?.job })}
      />
      <QueryView query={query}>
        {({ job }) => (
          <ScrollView>
            <View style={styles.card}>
              <JobSummary isPage job={{ ...job, user_details: author ?? job.user_details }}>
                <PlainText role="heading" style={textStyles.title}>
                  {job.title}
                </PlainText>
                <PlainText selectable style={styles.description}>
                  {job.description}
                </PlainText>
              </JobSummary>
            </View>
          </ScrollView>
        )}
      </QueryView>
      {page && !isOwner && (
        <ActionBar
          label={page.hasApplied ? 'Applied' : 'Apply Now'}
          isDone={page.hasApplied}
          busy={isApplying}
          onPress={apply}
        />
      )}
      {outcome && (
        <CustomPortal visible {...outcomes[outcome]} onDone={proceed} hideDialog={() => setOutcome(undefined)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16, margin: 16, padding: 16, borderRadius: 12, backgroundColor: palette.pureWhite },
  description: { ...textStyles.body, lineHeight: 24, color: palette.grayLight },
});
