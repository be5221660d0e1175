import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { OfChat } from '@/navigation/params/chat';
import { syncedContacts } from '@/state/contacts/contactList';

import { readableChat } from '../findChat';
import { contactCandidates, markMembers, matchesSearch } from './people';
import type { Candidates } from './Picker';

const NO_ACCESS = "Your contacts couldn't be read. Allow access to them in your phone's settings to add people here.";
const NO_ACCOUNTS = 'None of your contacts is on Zove yet.';

async function load(chat: OfChat | undefined) {
  const contacts = await syncedContacts();
  const people = contactCandidates(contacts);
  return {
    hasContacts: contacts.length > 0,
    people: chat && people.length ? await markMembers(await readableChat(chat), people) : people,
  };
}

/** The phone contacts who have an account. Those who are already in `chat` are marked. */
export function useContacts(chat?: OfChat): Candidates {
  const [search, onSearch] = useState('');
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: ['contactCandidates', chat?.channelID],
    queryFn: () => load(chat),
    gcTime: 0,
  });
  return {
    query: { data: data?.people.filter(({ name }) => matchesSearch(name, search)), error, isFetching, refetch },
    search,
    onSearch,
    empty: { icon: 'people-outline', mainText: 'No contacts', subText: data?.hasContacts ? NO_ACCOUNTS : NO_ACCESS },
  };
}
