import { queryClient } from '@/state/queries';
import { queryKeys } from '@/state/queryKeys';

/** Refetches open offering pages and the creator's lists after an edit. */
export function invalidateOfferings() {
  void queryClient.invalidateQueries({ queryKey: queryKeys.offering });
  void queryClient.invalidateQueries({ queryKey: queryKeys.ownOfferings });
}
