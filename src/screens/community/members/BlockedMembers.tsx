import { StyleSheet, View } from 'react-native';

import type { BlockedMemberEntry } from '@/api/community/reports';
import { Avatar } from '@/components/avatars/Avatar';
import { Button } from '@/components/buttons/Button';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { LongList } from '@/components/lists/LongList';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { SpaceChip } from '@/features/moderation/SpaceChip';
import { type Queue, useQueue } from '@/features/moderation/useQueue';
import { AuthorName } from '@/features/people/AuthorName';
import { formatTime } from '@/lib/format/time';
import { fullName } from '@/lib/format/words';
import { useSignal } from '@/lib/signal';
import { spaceApi, useSpaceScope } from '@/state/community/requests';
import { updateUserUnBlockStatus } from '@/state/slices/feed';
import { store, useAppSelector } from '@/state/store';

const idOf = ({ user_id }: BlockedMemberEntry) => user_id;

type RowProps = { member: BlockedMemberEntry; pending: Queue<unknown>['pending']; onUnblock: () => void };

function BlockedRow({
  member: { user_id, profile_obj: profile, blocked_time, space_ids = [] },
  pending,
  onUnblock,
}: RowProps) {
  const hasSpaces = useAppSelector(({ spaces }) => !!spaces.spaces?.length);
  const isPending = useSignal(pending).includes(user_id);
  if (!profile) return null;
  return (
    <View testID="blocked-row" style={styles.row}>
      <View style={styles.member}>
        <Avatar uri={profile.profile_pic_url} name={profile.first_name} size={38} fontSize={18} />
        <View style={styles.lines}>
          <AuthorName name={fullName(profile)} />
          <Text style={textStyles.note}>Blocked On: {formatTime(blocked_time, 'MMM D, YYYY')}</Text>
        </View>
        <Button quiet label="Unblock" busy={isPending} onPress={onUnblock} />
      </View>
      {hasSpaces && space_ids.length > 0 && (
        <View style={styles.spaces}>
          <Text style={textStyles.caption}>User part of:</Text>
          <View style={styles.chips}>
            {space_ids.map((id) => (
              <SpaceChip key={id} id={id} />
            ))}
          </View>
        </View>
      )}
    </View>
  );
}

export default function BlockedMembers() {
  const scope = useSpaceScope();
  const confirm = useConfirm();
  const { query, total, pending, handle } = useQueue({
    queryKey: ['blockedMembers', scope],
    idOf,
    async read(offset) {
      const { data } = await spaceApi('blockedMembers')({ ...scope, limit: 20, offset });
      return { rows: data.response, hasNext: data.has_next, total: data.total_count };
    },
  });

  async function unblock(member: BlockedMemberEntry) {
    const { user_id } = member;
    const name = member.profile_obj.first_name ?? '';
    const isConfirmed = await confirm({
      title: `Are you sure you want to unblock ${name} from your community?`,
      text: 'Unblocking a member will give them access to engage in the community.',
      button: 'Unblock',
    });
    if (!isConfirmed) return;
    handle(member, {
      request: () => spaceApi('unblockUser')({ ...scope, user_id }),
      done() {
        store.dispatch(updateUserUnBlockStatus({ user_id }));
        return `UnBlocked ${name}`;
      },
    });
  }

  return (
    <View style={styles.page}>
      <CommunityScreenHeader title="Blocked Members" />
      {!!total && !!query.data?.length && <Text style={styles.count}>{total} members blocked</Text>}
      <LongList
        query={query}
        keyExtractor={idOf}
        renderItem={({ item }) => <BlockedRow member={item} pending={pending} onUnblock={() => void unblock(item)} />}
        estimatedItemSize={120}
        onEndReachedThreshold={1}
        empty={{
          icon: 'ban-outline',
          mainText: 'No Blocked Members',
          subText: 'There are no members blocked in your community yet',
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.pureWhite },
  count: { ...textStyles.note, paddingHorizontal: 16, paddingVertical: 12, backgroundColor: palette.itemSep },
  row: { gap: 8, marginLeft: 16, paddingVertical: 12, borderBottomWidth: 1, borderColor: palette.seperator },
  member: { flexDirection: 'row', alignItems: 'center' },
  lines: { flex: 1, gap: 2, marginLeft: 12 },
  spaces: { gap: 4, marginLeft: 50, marginRight: 16 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
});
