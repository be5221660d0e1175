import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { CustomBlackModal } from '@/components/dialogs/CustomBlackModal';
import { LongList } from '@/components/lists/LongList';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { showToast } from '@/components/messages/toast';
import type { MenuOption } from '@/components/overlays/Menu';
import { QueryView } from '@/components/query/QueryView';
import { usePagedQuery } from '@/components/query/usePagedQuery';
import { useRequest } from '@/components/query/useRequest';
import { palette } from '@/config/palette';
import { isPaidChat } from '@/features/chats/kinds';
import { networkStyles } from '@/features/chats/networkStyles';
import { latestBy } from '@/lib/lists';
import type { ScreenProps } from '@/navigation/params';
import { goBack } from '@/navigation/rootNavigation';
import type { ChatChannel } from '@/platform/chat/client';
import { showSnackbar } from '@/state/snackbar';

import { joinChat, leaveChat, MUTE_FAILED, muteChannel, shareChat, unmuteChannel, useMuted } from '../actions';
import { readableChat } from '../findChat';
import { useRole } from '../role';
import { About, MemberRow, TopBar } from './groupParts';

const PAGE = 20;

/** The chat's members, newest first. */
function useMembers(chat: ChatChannel) {
  const query = usePagedQuery({
    queryKey: ['chatMembers', chat.cid],
    queryFn: ({ pageParam: offset }) => chat.queryMembers({}, { created_at: -1 }, { limit: PAGE, offset }),
    initialPageParam: 0,
    getNextPageParam: ({ members }, _pages, offset) => (members.length < PAGE ? undefined : offset + PAGE),
    rowsOf: ({ members }) => members,
    gcTime: 0,
  });
  // Deduplicate: someone joining between requests shifts the offsets and repeats a member.
  return { ...query, data: query.data && latestBy(query.data, (one) => one.user_id) };
}

async function changeMute(chat: ChatChannel, mutes: boolean) {
  if (!(await (mutes ? muteChannel : unmuteChannel)(chat))) return showSnackbar(MUTE_FAILED);
  showToast(`Channel ${mutes ? 'Muted' : 'Unmuted'} Successfully`, '', 'success');
}

function Details({ chat }: { chat: ChatChannel }) {
  const { isMember, isCreator } = useRole(chat);
  const isMuted = useMuted(chat);
  const members = useMembers(chat);
  const [asksToLeave, setAsksToLeave] = useState(false);
  const [isBusy, run] = useRequest(showSnackbar);

  const changeMembership = (change: typeof joinChat) =>
    void run(async () => {
      if (!(await change(chat))) throw new Error('The membership is unchanged');
      // After leaving a paid chat, its members can no longer be read.
      if (!isPaidChat(chat.data)) await members.refetch();
    });

  const options: MenuOption[] = [{ title: 'Share', name: 'share-social-outline', submit: () => void shareChat(chat) }];
  if (isMember) {
    const submit = () => void changeMute(chat, !isMuted);
    options.push(
      isMuted
        ? { title: 'Unmute notifications', name: 'notifications-outline', submit }
        : { title: 'Mute notifications', name: 'notifications-off-outline', submit },
    );
  }
  if (isMember && !isCreator) {
    options.push({
      title: 'Leave Group',
      name: 'exit-outline',
      color: palette.leave,
      submit: () => setAsksToLeave(true),
    });
  }

  return (
    <>
      <TopBar options={options} />
      <LongList
        query={members}
        keyExtractor={({ user_id }) => user_id}
        renderItem={({ item }) => <MemberRow member={item} />}
        estimatedItemSize={74}
        ListHeaderComponent={<About chat={chat} members={members.data ?? []} />}
      />
      {(!isMember || isBusy) && (
        <BelowSnackbar style={styles.bottom}>
          <Button
            label="Join the group"
            busy={isBusy}
            // A paid chat is joined through its paywall, which is the previous screen.
            onPress={() => (isPaidChat(chat.data) ? goBack() : changeMembership(joinChat))}
          />
        </BelowSnackbar>
      )}
      <CustomBlackModal
        visible={asksToLeave}
        titleText="Leave Group"
        subText="Are you sure, you want to leave the group"
        clubText=""
        cancelText="Cancel"
        dismissFunc={() => setAsksToLeave(false)}
        buttonText="Leave"
        buttonFunc={() => {
          setAsksToLeave(false);
          changeMembership(leaveChat);
        }}
      />
    </>
  );
}

/** Description and members of an interest group or channel. */
export default function GroupDetails({ route: { params } }: ScreenProps<'GroupDetails'>) {
  const query = useQuery({
    queryKey: ['groupDetails', params?.channelID],
    queryFn: () => readableChat(params && { channelID: params.channelID, channelType: params.source }),
    structuralSharing: false,
    gcTime: 0,
  });
  return (
    <View style={networkStyles.page}>
      {!query.data && <TopBar />}
      <QueryView query={query}>{(chat) => <Details chat={chat} />}</QueryView>
    </View>
  );
}

const styles = StyleSheet.create({ bottom: { padding: 16, backgroundColor: palette.pureWhite } });
