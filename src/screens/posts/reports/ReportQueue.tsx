import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useConfirm } from '@/components/dialogs/useConfirm';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { palette } from '@/config/palette';
import { useQueue } from '@/features/moderation/useQueue';
import { spaceApi, useSpaceScope } from '@/state/community/requests';
import { deleteActivity, deleteUserActivityAndUpdateBlockState } from '@/state/slices/feed';
import { store } from '@/state/store';

import { PostList } from '../feed/PostList';
import { ReportRow } from './ReportRow';
import {
  isOnComment,
  type QueueKind,
  QUEUES,
  type Report,
  reportId,
  sendVerdict,
  textsOf,
  type Verdict,
} from './reports';

function updateFeed(report: Report, verdict: Verdict) {
  const reported = !isOnComment(report) && report.activity?.activity_data;
  if (!reported || verdict === 'keep') return;
  const post = { ...reported, foreign_id: report.foreign_id };
  store.dispatch(verdict === 'block' ? deleteUserActivityAndUpdateBlockState(post) : deleteActivity(post));
}

export function ReportQueue({ kind }: { kind: QueueKind }) {
  const { title, empty, threshold } = QUEUES[kind];
  // Opening a report switches to its feed space, which must not replace the queue.
  const [scope] = useState(useSpaceScope());
  const confirm = useConfirm();
  const { query, pending, handle } = useQueue({
    queryKey: ['reports', kind, scope],
    idOf: reportId,
    async read(offset) {
      const { data } = await spaceApi('getReports')({
        ...scope,
        pagination: { limit: 10, offset },
        reported_type: kind,
      });
      return { rows: data.reported_activities ?? [], hasNext: data.has_next };
    },
  });

  async function decide(report: Report, verdict: Verdict) {
    const { ask, success } = textsOf(report, verdict);
    if (ask && !(await confirm(ask))) return;
    handle(report, {
      request: () => sendVerdict(report, verdict, scope),
      done() {
        updateFeed(report, verdict);
        return success;
      },
    });
  }

  return (
    <View style={styles.page}>
      <CommunityScreenHeader title={title} />
      <PostList
        query={query}
        keyExtractor={reportId}
        renderItem={({ item }) => (
          <ReportRow report={item} pending={pending} onDecide={(verdict) => void decide(item, verdict)} />
        )}
        onEndReachedThreshold={threshold}
        empty={{ icon: 'shield-checkmark-outline', mainText: empty, subText: "Whoo! Seem's like everyone is behaving" }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: palette.pureWhite } });
