import { useState } from 'react';

/** Props for `PullToRefresh`. The spinner shows for a pull only, not for background refetches. */
export function usePullToRefresh(refetch: () => unknown) {
  const [refreshing, setRefreshing] = useState(false);
  async function refresh() {
    setRefreshing(true);
    await refetch();
    setRefreshing(false);
  }
  return { refreshing, onRefresh: () => void refresh() };
}
