import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { REQUEST_FAILED } from '@/api';
import type { OfChat } from '@/navigation/params/chat';
import { getContactList, syncedContacts, syncOnce } from '@/state/contacts/contactList';
import { queryKeys } from '@/state/queryKeys';
import { store } from '@/state/store';

import { readableChat } from '../findChat';
import { contactCandidates, markMembers, matchesSearch } from './people';
import type { Candidates } from './Picker';

const NO_ACCESS = "Your contacts couldn't be read. Allow access to them in your phone's settings to add people here.";
const NO_ACCOUNTS = 'None of your contacts is on Zove yet.';

async function load(chat: OfChat | undefined) {
  const contacts = await syncedContacts();
  const people = contactCandidates(contacts);
  const { userId } = store.getState().communityMetadata;
  return {
    hasContacts: contacts.length > 0,
    people:
      chat && people.length
        ? await markMembers(await readableChat(chat), people)
        : people.filter(({ id }) => id !== userId),
  };
}

/** The phone contacts who have an account. Those already in `chat` are marked; for a new one its creator is left out. */
export function useContacts(chat?: OfChat): Candidates {
  const [search, onSearch] = useState('');
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: [...queryKeys.contacts, 'candidates', chat?.channelID],
    queryFn: () => load(chat),
    gcTime: 0,
  });
  useEffect(() => void syncOnce(), []);

  async function syncAgain() {
    const isSynced = await getContactList(true);
    // The sync has already started to read the list again.
    const result = await refetch({ cancelRefetch: false });
    return isSynced ? result : { ...result, error: REQUEST_FAILED };
  }

  return {
    query: {
      data: data?.people.filter(({ name }) => matchesSearch(name, search)),
      error,
      isFetching,
      refetch: data ? syncAgain : refetch,
    },
    search,
    onSearch,
    empty: { icon: 'people-outline', mainText: 'No contacts', subText: data?.hasContacts ? NO_ACCOUNTS : NO_ACCESS },
  };
}
