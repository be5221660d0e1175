import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import type { ReportedComment } from '@/api/community/reports';
import { Avatar } from '@/components/avatars/Avatar';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { RowBoundary } from '@/components/lists/RowBoundary';
import { ActivityText } from '@/components/text/ActivityText';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { SpaceChip } from '@/features/moderation/SpaceChip';
import type { Queue } from '@/features/moderation/useQueue';
import { AuthorName } from '@/features/people/AuthorName';
import { useSignal } from '@/lib/signal';
import { navigate } from '@/navigation/rootNavigation';
import { setVideo } from '@/state/slices/feed';
import { store, useAppSelector } from '@/state/store';

import { RowKey } from '../cards/place';
import { RenderPost } from '../cards/RenderPost';
import { attachmentLine, isOnComment, queueOf, type Report, reportId, subjectOf, type Verdict } from './reports';

function CommentBlock({ report: { activity: post, reaction, reaction_id } }: { report: ReportedComment }) {
  const postText = post?.caption || post?.question;
  const { first_name, last_name, profile_pic_url, is_verified, label, label_color } = reaction?.user_details ?? {};
  return (
    <View style={styles.comment}>
      <View style={styles.quote}>
        {!postText && <Ionicons aria-hidden name="link" size={18} color={palette.grayLight} />}
        <Text numberOfLines={1} style={[textStyles.note, styles.fill]}>
          {postText || attachmentLine(post ?? {})}
        </Text>
      </View>
      <View style={styles.line}>
        <Avatar uri={profile_pic_url} name={first_name} size={32} />
        <AuthorName
          name={first_name || last_name || ''}
          isVerified={is_verified}
          label={label}
          labelColor={label_color}
        />
      </View>
      <ActivityText key={reaction_id} caption={reaction?.metadata?.text} fromReport />
    </View>
  );
}

const Content = ({ report }: { report: Report }) => (
  <RowBoundary item={report}>
    {isOnComment(report) ? (
      <CommentBlock report={report} />
    ) : (
      report.activity?.activity_data && (
        <RowKey value={reportId(report)}>
          <RenderPost item={report.activity.activity_data} />
        </RowKey>
      )
    )}
  </RowBoundary>
);

const VerdictButton = ({ label, color, onPress }: { label: string; color: string; onPress: () => void }) => (
  <Touchable label={label} onPress={onPress} style={[styles.button, { borderColor: color }]}>
    <Text style={[textStyles.label, styles.verdict, { color }]}>{label}</Text>
  </Touchable>
);

type Props = { report: Report; pending: Queue<Report>['pending']; onDecide: (verdict: Verdict) => void };

export function ReportRow({ report, pending, onDecide }: Props) {
  const canBlock = useAppSelector(({ community }) => !!community.follower_roles?.can_block_unblock_member);
  const hasSpaces = useAppSelector(({ spaces }) => !!spaces.spaces?.length);
  const isPending = useSignal(pending).includes(reportId(report));
  const { noun } = queueOf(report);
  const subject = subjectOf(report);
  const spaceId = subject?.spaces?.[0];

  function open() {
    const { activity_id, foreign_id } = report;
    store.dispatch(setVideo(null));
    navigate('CommentsScreen', {
      fromReport: true,
      reloadFeedRequired: !!spaceId,
      notifSpaceId: spaceId,
      currentItem: { activity_id, foreign_id },
    });
  }

  return (
    <View testID="report-row" style={styles.row}>
      <DisabledWhile when={isPending} style={null}>
        <View style={styles.banner}>
          <Ionicons aria-hidden name="flag" size={16} color={palette.danger} />
          <Text style={styles.count}>Reported by: {report.count} people</Text>
          {/* The content can't be a button, since it has controls of its own. */}
          <IconButton icon="chevron-forward" label="Open post" size={20} color={palette.danger} onPress={open} />
        </View>
        {hasSpaces && !!spaceId && (
          <View style={[styles.line, styles.space]}>
            <Text style={textStyles.note}>Posted in:</Text>
            <SpaceChip id={spaceId} />
          </View>
        )}
        {subject ? (
          <Pressable accessible={false} tabIndex={-1} onPress={open}>
            <Content report={report} />
          </Pressable>
        ) : (
          <Text style={styles.deleted}>{`This ${noun.toLowerCase()} no longer exists.`}</Text>
        )}
        {canBlock && subject && (
          <Touchable label="Block User" onPress={() => onDecide('block')} style={[styles.line, styles.block]}>
            <Ionicons name="person-remove-outline" size={18} color={palette.grayLight} />
            <Text style={textStyles.note}>Block User</Text>
          </Touchable>
        )}
        <View style={styles.buttons}>
          <VerdictButton
            label={subject ? `Keep ${noun}` : 'Clear report'}
            color={themeColors.secondary_color}
            onPress={() => onDecide('keep')}
          />
          {subject && (
            <VerdictButton label={`Remove ${noun}`} color={palette.danger} onPress={() => onDecide('remove')} />
          )}
        </View>
      </DisabledWhile>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  verdict: { fontSize: 14, textAlign: 'center' },
  row: { paddingBottom: 16, borderBottomWidth: 8, borderColor: palette.itemSep },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  banner: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 16, backgroundColor: '#FDEEEC' },
  count: { ...textStyles.label, flex: 1, fontSize: 14, color: palette.danger },
  space: { paddingHorizontal: 16, paddingTop: 12 },
  comment: { gap: 8, paddingHorizontal: 16, paddingTop: 12 },
  quote: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginBottom: 4,
    padding: 8,
    borderRadius: 8,
    backgroundColor: palette.itemSep,
  },
  block: { alignSelf: 'flex-start', paddingHorizontal: 16 },
  deleted: { ...textStyles.note, padding: 16 },
  buttons: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingTop: 4 },
  button: { flex: 1, justifyContent: 'center', paddingHorizontal: 4, borderWidth: 1, borderRadius: 12 },
});
