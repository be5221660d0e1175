import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { ActionSheet, type SheetAction } from '@/components/overlays/ActionSheet';
import { useOnBlur } from '@/components/useOnBlur';
import { palette } from '@/config/palette';
import { kinds, type OfferedKind } from '@/features/chats/kinds';
import { PersonRow } from '@/features/people/PersonRow';
import type { OfChat, WithChat } from '@/navigation/params/chat';
import { navigate } from '@/navigation/rootNavigation';
import type { ChannelMember } from '@/platform/chat/client';

import { managing } from './managing';
import { ChatMissing, PeopleList, SEARCH_FOR_MORE } from './parts';
import { isSubscriber, type MemberChange, personOf, roleLabel, withChanges } from './people';
import { useMemberChanges, useMembers } from './useMembers';

const lists = {
  all: {
    title: 'Subscribers',
    add: 'Add Subscribers',
    icon: 'person-add',
    picker: 'subscribersPicker',
    placeholder: 'Search subscribers',
    limitNote: 'Only 100 members are shown',
  },
  admins: {
    title: 'Administrators',
    add: 'Add Admins',
    icon: undefined,
    picker: 'adminsPicker',
    placeholder: 'Search admins',
    limitNote: SEARCH_FOR_MORE,
  },
} as const;

type Scope = keyof typeof lists;

function actionsFor(kind: OfferedKind, scope: Scope, member: ChannelMember, send: (change: MemberChange) => void) {
  const removal = { icon: 'remove-circle-outline', isDestructive: true } as const;
  if (scope === 'admins') return [{ ...removal, label: 'Remove from admin', run: () => send('demote') }];
  const actions: (SheetAction | false)[] = [
    kind.name === 'channel' && {
      icon: 'person-outline',
      label: 'View profile',
      run: () => navigate('Profile', { userID: member.user_id }),
    },
    isSubscriber(member) && { icon: 'star-outline', label: 'Promote to admin', run: () => send('promote') },
    { ...removal, label: `Remove from ${kind.name}`, run: () => send('remove') },
  ];
  return actions.filter((action) => action !== false);
}

function MemberList({ kind, scope, chat }: { kind: OfferedKind; scope: Scope; chat: OfChat }) {
  const list = lists[scope];
  const [search, setSearch] = useState('');
  const [selected, setSelected] = useState<ChannelMember>();
  const members = useMembers(chat, scope, search);
  const { pending, send } = useMemberChanges(kind, chat.channelID);
  useOnBlur(() => setSelected(undefined));

  const rows =
    members.data &&
    withChanges(members.data, pending)
      .filter((member) => scope === 'all' || !isSubscriber(member))
      .map((member) => ({ id: member.user_id, member, hasMenu: member.role !== 'owner' && !pending[member.user_id] }));

  function openMenu(member: ChannelMember) {
    Keyboard.dismiss();
    setSelected(member);
  }

  return (
    <View style={styles.fill}>
      <ScreenHeader title={list.title} />
      <View style={styles.add}>
        <Button label={list.add} icon={list.icon} onPress={() => navigate(managing[kind.name][list.picker], chat)} />
      </View>
      <PeopleList
        query={{ ...members, data: rows }}
        search={search}
        onSearch={setSearch}
        placeholder={list.placeholder}
        note={members.isCut && list.limitNote}
        empty={{ icon: 'people-outline', subText: 'The people you add will show here.' }}
        renderItem={({ item: { member, hasMenu } }) => (
          <PersonRow
            person={personOf(member, roleLabel(member))}
            mark={hasMenu && <Ionicons aria-hidden name="ellipsis-vertical" size={20} color={palette.grayLight} />}
            onPress={hasMenu ? () => openMenu(member) : undefined}
          />
        )}
      />
      {selected && (
        <ActionSheet
          key={selected.user_id}
          actions={actionsFor(kind, scope, selected, (change) => void send(change, selected.user_id))}
          onEnd={() => setSelected(undefined)}
        />
      )}
    </View>
  );
}

type Props = { route: { params: WithChat } };

function Screen({ kind, scope, route }: Props & { kind: OfferedKind; scope: Scope }) {
  const { channelID, source } = route.params?.channelObj ?? {};
  if (!channelID || !source) return <ChatMissing title={lists[scope].title} />;
  return <MemberList key={channelID} kind={kind} scope={scope} chat={{ channelID, channelType: source }} />;
}

export const ManageChannelMembers = ({ route }: Props) => <Screen kind={kinds.channel} scope="all" route={route} />;
export const ManageGroupMembers = ({ route }: Props) => <Screen kind={kinds.group} scope="all" route={route} />;
export const ManageChannelAdmins = ({ route }: Props) => <Screen kind={kinds.channel} scope="admins" route={route} />;
export const ManageGroupAdmins = ({ route }: Props) => <Screen kind={kinds.group} scope="admins" route={route} />;

const styles = StyleSheet.create({ fill: { flex: 1 }, add: { paddingHorizontal: 16, paddingTop: 16 } });
