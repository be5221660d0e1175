import { type LoggedRequest, recordRequests } from '@/api/requestLog';
import { hasDeveloperTools } from '@/config/app';
import { createSignal } from '@/lib/signal';

const LIMIT = 200;

/** Logged requests, newest first. */
export const requests = createSignal<LoggedRequest[]>([]);

function keep(request: LoggedRequest) {
  const others = requests.get().filter(({ id }) => id !== request.id);
  requests.set([request, ...others].sort((a, b) => b.id - a.id).slice(0, LIMIT));
}

if (hasDeveloperTools) recordRequests(keep);
