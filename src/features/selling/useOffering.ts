import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { errorMessage } from '@/api';
import type { LinkedOffering } from '@/navigation/params/links';
import { redirectToPackagePage } from '@/state/links/offeringLinks';
import { queryKeys } from '@/state/queryKeys';
import { showReadError } from '@/state/snackbar';

/**
 * The query of a sales page. `key` starts with the offering's id or link code. `read` gets the data of the previous
 * read. A failed refetch keeps the data and shows its message.
 */
export function useOffering<T>(
  key: unknown[],
  read: (previous: T | undefined) => Promise<T>,
  prefix: readonly string[] = queryKeys.offering,
) {
  const client = useQueryClient();
  const navigation = useNavigation();
  const queryKey = [...prefix, ...key];
  const query = useQuery({ queryKey, queryFn: () => read(client.getQueryData<T>(queryKey)), gcTime: 0 });

  const showFailure = useEffectEvent(
    () => query.isRefetchError && navigation.isFocused() && showReadError(errorMessage(query.error)),
  );
  useEffect(() => void showFailure(), [query.errorUpdateCount]);

  const update = (change: (data: T) => T) => client.setQueryData<T>(queryKey, (data) => data && change(data));

  /** Calls `open` with up-to-date data. An editor filled from outdated data would overwrite the last save. */
  async function withLatest(open: (data: T) => void) {
    if (client.getQueryState(queryKey)?.isInvalidated) {
      const { isError } = await query.refetch({ cancelRefetch: false });
      if (isError) return;
    }
    const data = client.getQueryData<T>(queryKey);
    if (data && navigation.isFocused()) open(data);
  }
  return { query, update, withLatest };
}

/** Replaces the page with its package's page if `applies` and the route names a package. Returns true if it does. */
export function usePackageRedirect({ is_part_of_ship, url_prefix, slug }: LinkedOffering, applies: boolean) {
  const isFocused = useIsFocused();
  const redirects = applies && is_part_of_ship === 'true' && !!url_prefix && !!slug;
  useEffect(() => {
    if (redirects && isFocused) void redirectToPackagePage({ url_prefix, slug });
  }, [redirects, isFocused, url_prefix, slug]);
  return redirects;
}
