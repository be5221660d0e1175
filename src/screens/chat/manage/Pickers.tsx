import { StackActions, useIsFocused } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';

import { asPromise } from '@/api';
import { useBackKey } from '@/components/useBackKey';
import { kinds, type OfferedKind } from '@/features/chats/kinds';
import { packageStep } from '@/features/selling/nextStep';
import type { CreatedChat, OfChat } from '@/navigation/params/chat';
import { navigationRef, openOverHome, target } from '@/navigation/rootNavigation';

import { managing } from './managing';
import { ChatMissing } from './parts';
import { adminCandidates } from './people';
import { Picker, pickerWords } from './Picker';
import { useContacts } from './useContacts';
import { useMembers } from './useMembers';

/** Returns the chat's id from the response. Without it nobody was added, whatever the status. */
async function addSubscribers(kind: OfferedKind, channelID: string, subcribersIDArray: string[]) {
  const response = await asPromise(managing[kind.name].addSubscribers, { channelID, subcribersIDArray });
  if (!response?.channelID) throw response;
  return response.channelID;
}

type ExistingProps = { kind: OfferedKind; chat: OfChat };

/** The chat lies open below, and keeps its other params. */
const returnTo =
  ({ kind, chat }: ExistingProps) =>
  () =>
    navigationRef.dispatch(StackActions.popTo(kind.route, chat, { merge: true }));

function AdminPicker({ kind, chat }: ExistingProps) {
  const [search, onSearch] = useState('');
  const members = useMembers(chat, 'all', search);

  async function submit(adminIDArray: string[]) {
    if (!adminIDArray.length) return returnTo({ kind, chat });
    await asPromise(managing[kind.name].addAdmins, { channelID: chat.channelID, adminIDArray });
    return undefined;
  }

  const query = { ...members, data: members.data && adminCandidates(members.data) };
  const empty = { icon: 'people-outline', subText: 'There are no subscribers to make admins yet.' } as const;
  return (
    <Picker
      words={pickerWords.admins}
      candidates={{ query, search, onSearch, empty }}
      channelID={chat.channelID}
      submit={submit}
    />
  );
}

function SubscriberPicker({ kind, chat }: ExistingProps) {
  const contacts = useContacts(chat);
  const isGroup = kind.name === 'group';
  useBackKey(useIsFocused() && isGroup, openOverHome);

  async function submit(ids: string[]) {
    if (ids.length) await addSubscribers(kind, chat.channelID, ids);
    return isGroup || !ids.length ? returnTo({ kind, chat }) : undefined;
  }
  return <Picker words={pickerWords.contacts} candidates={contacts} channelID={chat.channelID} submit={submit} />;
}

/** The last step of creating a chat. */
function FirstSubscriberPicker({ kind, chat }: { kind: OfferedKind; chat: CreatedChat }) {
  const contacts = useContacts();
  useBackKey(useIsFocused(), openOverHome);

  async function submit(ids: string[]) {
    const channelID = ids.length ? await addSubscribers(kind, chat.channelID, ids) : chat.channelID;
    const channelType = chat.paidFlag ? kind.paidType : kind.freeType;
    const offering = { offeringType: kind.couponType, offeringId: channelID };
    return (
      packageStep(chat.redirectionFlag, { ...offering, msg: `${kind.title} Created Successfully` }) ??
      target(kind.route, { channelID, channelType, redirectFromNotification: true, overRideBackPress: true })
    );
  }
  return <Picker words={pickerWords.contacts} candidates={contacts} channelID={chat.channelID} submit={submit} />;
}

function screenOf<Chat extends { channelID: string }>(
  Content: (props: { kind: OfferedKind; chat: Chat }) => ReactNode,
  kind: OfferedKind,
  { title }: { title: string },
) {
  return function PickerScreen({ route: { params } }: { route: { params: Chat | undefined } }) {
    if (!params?.channelID) return <ChatMissing title={title} />;
    return <Content key={params.channelID} kind={kind} chat={params} />;
  };
}

export const AddAdminsFromSubscribersChannel = screenOf(AdminPicker, kinds.channel, pickerWords.admins);
export const AddAdminsFromSubscribersGroup = screenOf(AdminPicker, kinds.group, pickerWords.admins);
export const AddChannelSubscribersExisting = screenOf(SubscriberPicker, kinds.channel, pickerWords.contacts);
export const AddGroupSubscribersExisting = screenOf(SubscriberPicker, kinds.group, pickerWords.contacts);
export const AddChannelSubscribers = screenOf(FirstSubscriberPicker, kinds.channel, pickerWords.contacts);
export const AddGroupSubscribers = screenOf(FirstSubscriberPicker, kinds.group, pickerWords.contacts);
