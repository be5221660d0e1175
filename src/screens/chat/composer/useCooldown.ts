import { useEffect, useEffectEvent, useState } from 'react';

import type { ChatChannel } from '@/platform/chat/client';
import { useChannel } from '@/state/chat/chatHooks';

/** The seconds until slow mode lets the viewer send again. */
export function useCooldown(channel: ChatChannel, userId: string) {
  const cooldown = useChannel(channel, ({ data, state }) => (state.rights.skipSlowMode ? 0 : data?.cooldown)) ?? 0;
  const last = useChannel(channel, ({ state }) =>
    state.messages.findLast(({ user, status }) => user.id === userId && status !== 'failed'),
  );
  const [left, setLeft] = useState(0);

  // A phone's clock can be behind the service's, which must not prolong the wait.
  const startOf = useEffectEvent(() => Math.min(Date.now(), Date.parse(last?.created_at ?? '') || 0));
  useEffect(() => {
    const end = startOf() + cooldown * 1000;
    const timer = setInterval(count, 1000);
    function count() {
      const rest = Math.max(0, Math.ceil((end - Date.now()) / 1000));
      setLeft(rest);
      if (!rest) clearInterval(timer);
    }
    count();
    return () => clearInterval(timer);
  }, [last?.id, cooldown]);
  return left;
}
