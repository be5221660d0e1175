import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useState } from 'react';

import { REQUEST_FAILED } from '@/api';
import { useSettled } from '@/lib/useSettled';
import type { ChatChannel, Message } from '@/platform/chat/client';
import { useChatClient } from '@/state/chat/chatHooks';

import { NOTHING_FOUND, searchMessages } from './searchMessages';

const NONE: Message[] = [];

const keyOf = (id: string, text: string) => ['chatSearch', 'inList', id, text];

/** State of the header's search field. Results replace the conversation and are likewise sorted oldest first. */
export function useInListSearch(channel: ChatChannel | undefined) {
  const id = channel?.id ?? '';
  // Stored with the chat's id, so the search doesn't carry over to another chat.
  const [row, setRow] = useState<{ id: string; text: string }>();
  const isOpen = !!id && row?.id === id;
  const text = isOpen ? row.text.trim() : '';
  const settled = useSettled(text);

  const { data, isError } = useQuery({
    queryKey: keyOf(id, text),
    enabled: !!text && text === settled,
    queryFn: async () => (await searchMessages(id, text, 100)).reverse(),
    gcTime: 0,
  });

  // Apply reactions, votes and deletions to cached results too, which may be outside the loaded messages.
  const client = useChatClient();
  const queries = useQueryClient();
  useEffect(() => {
    if (!text) return;
    return client?.on('message.changed', ({ message }) =>
      queries.setQueryData<Message[]>(keyOf(id, text), (found) =>
        found?.map((one) => (one.id === message.id ? message : one)),
      ),
    ).unsubscribe;
  }, [client, queries, id, text]);

  // Must be stable, or every bubble would re-render on each keystroke.
  const close = useCallback(() => setRow(undefined), []);

  return {
    isOpen,
    results: data ?? NONE,
    /** The error or empty-state text. */
    note: isError ? REQUEST_FAILED : data?.length === 0 ? NOTHING_FOUND : '',
    open: () => setRow({ id, text }),
    close,
    setText: (typed: string) => setRow({ id, text: typed }),
  };
}

export type InListSearch = ReturnType<typeof useInListSearch>;
