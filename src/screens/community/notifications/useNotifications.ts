import { useEffect, useEffectEvent } from 'react';

import { forSpaces } from '@/api';
import type { NotificationItem } from '@/api/community/notifications';
import { byCursor } from '@/api/paging';
import { usePagedQuery } from '@/components/query/usePagedQuery';
import { sleep } from '@/lib/sleep';
import { navigate } from '@/navigation/rootNavigation';
import { getCache, readCached } from '@/state/cache';
import { openNotificationTarget } from '@/state/notifications/openNotificationTarget';
import { setMarkRead } from '@/state/slices/optimizeSlice';
import { store, useAppSelector } from '@/state/store';

type Page = { notifications: NotificationItem[]; last_id?: string; has_next: boolean };

const NEXT_PAGE_DELAY = 1000;

const log = (reason: unknown) => console.warn('The notifications could not be marked', reason);

/** The notifications of the active space. Marks them as seen on mount. */
export function useNotifications() {
  const community_id = useAppSelector(({ community }) => community.community_id ?? '');
  const space_id = useAppSelector(({ spaces }) => spaces.activeSpace?.space_id);
  const hasSpaces = useAppSelector(({ communityMetadata }) => !!communityMetadata.has_spaces);
  const place = { community_id, space_id };

  const query = usePagedQuery<Page, { last_id?: string }, NotificationItem>({
    queryKey: ['notifications', community_id, space_id],
    async queryFn({ client, queryKey, pageParam, signal }) {
      const isFirst = !pageParam.last_id;
      if (!isFirst) await sleep(NEXT_PAGE_DELAY);
      else if (!client.getQueryData(queryKey)) {
        const cached = await readCached<Page>('notifications');
        if (Array.isArray(cached?.notifications) && !signal.aborted) {
          client.setQueryData(queryKey, { pages: [cached], pageParams: [pageParam] });
        }
      }
      const request = { ...place, limit: 20, ...pageParam };
      const { data } = await forSpaces(hasSpaces, 'fetchNotifications')(request);
      if (isFirst && Array.isArray(data.notifications) && !signal.aborted) {
        void getCache()
          ?.set('notifications', JSON.stringify(data))
          .catch(() => {});
      }
      return data;
    },
    initialPageParam: {},
    getNextPageParam: byCursor('last_id'),
    rowsOf: ({ notifications }) => notifications,
    // Don't cache, so each visit starts at the first page.
    gcTime: 0,
  });

  const markSeen = useEffectEvent(() => forSpaces(hasSpaces, 'markSeenNotification')(place).catch(log));
  useEffect(() => void markSeen(), []);

  function open(item: NotificationItem) {
    const { communityMetadata, optimizeSlice } = store.getState();
    if (item.type !== 'testimonial') openNotificationTarget(item, false);
    else if (communityMetadata.isOwner) navigate('TestimonialSubmissions', { fromNotification: true });

    const read = optimizeSlice.markRead ?? [];
    if (!read.includes(item.id)) store.dispatch(setMarkRead([...read, item.id]));
    void forSpaces(hasSpaces, 'markReadNotification')({ ...place, id: item.id }).catch(log);
  }

  return { query, open };
}
