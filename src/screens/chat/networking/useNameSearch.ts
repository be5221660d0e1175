import { useEffect, useState } from 'react';

import { communityApi, errorMessage } from '@/api';
import { useSettled } from '@/lib/useSettled';
import { showSnackbar } from '@/state/snackbar';
import { useAppSelector } from '@/state/store';

import { type FoundNames, SHORTEST_SEARCH } from '../list/queries';

/**
 * Search field state; `settled` is the debounced text. If `asksBackend`, `found` holds the matching names of the
 * creator's groups and channels. A failed search keeps the previous results.
 */
export function useNameSearch(asksBackend = true) {
  const created_by = useAppSelector(({ community }) => community.created_by ?? '');
  const [typed, setTyped] = useState('');
  const [found, setFound] = useState<FoundNames>({ text: '', names: [] });
  const [failedFor, setFailedFor] = useState<string>();
  const text = typed.trim();
  const settled = useSettled(text);

  const isTooShort = text.length > 0 && text.length < SHORTEST_SEARCH;
  const isSearching = asksBackend && text === settled && !isTooShort && text !== found.text && text !== failedFor;
  useEffect(() => {
    if (!isSearching) return;
    let counts = true;
    communityApi
      .searchGroupsChannels({ queryText: text || '.', created_by })
      .then(({ data }) => counts && setFound({ text, names: data.flatMap(({ c_n }) => c_n ?? []) }))
      .catch((reason: unknown) => {
        if (!counts) return;
        setFailedFor(text);
        showSnackbar(errorMessage(reason));
      });
    return () => {
      counts = false;
    };
  }, [isSearching, text, created_by]);

  function onChange(next: string) {
    setTyped(next);
    setFailedFor(undefined);
  }
  return { typed, onChange, isSearching, settled, found };
}
