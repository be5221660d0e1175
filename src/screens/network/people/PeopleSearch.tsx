import { useState } from 'react';

import { communityApi } from '@/api';
import { byOffset } from '@/api/paging';
import { usePagedQuery } from '@/components/query/usePagedQuery';
import { SearchPage } from '@/features/chats/SearchPage';
import { useSettled } from '@/lib/useSettled';
import { queryKeys } from '@/state/queryKeys';
import { useAppSelector } from '@/state/store';

import { memberCard } from './cards';
import { PeopleGrid } from './PeopleGrid';
import { useDirectChat } from './useDirectChat';

const PAGE = 10;

/** Without a query, returns all members, newest first. */
async function fetchMembers(community_id: string, query: string, offset: number) {
  const page = { community_id, limit: PAGE, offset };
  if (query) return (await communityApi.searchCommunityMembers({ ...page, query })).data;
  const { list, total = 0 } = await communityApi.getCommunityMembersForUsers({ ...page, sort_order: -1 });
  // `usePagedQuery` treats a missing list as an error.
  return { results: list!, has_next: total > offset + PAGE };
}

export default function PeopleSearch() {
  const community_id = useAppSelector(({ community }) => community.community_id ?? '');
  const { message, dialog } = useDirectChat();
  const [typed, setTyped] = useState('');
  const query = useSettled(typed.trim());

  const members = usePagedQuery({
    queryKey: [...queryKeys.networkPeople, 'search', community_id, query],
    queryFn: ({ pageParam }) => fetchMembers(community_id, query, pageParam.offset),
    initialPageParam: { offset: 0 },
    getNextPageParam: byOffset(PAGE),
    rowsOf: ({ results }) => results,
    gcTime: 0,
  });

  return (
    <SearchPage
      title="Network People Search"
      search={{ typed, onChange: setTyped }}
      hint="Please enter a minimum of 3 characters for better search results"
    >
      <PeopleGrid key={query} query={{ ...members, data: members.data?.map(memberCard) }} onMessage={message} />
      {dialog}
    </SearchPage>
  );
}
