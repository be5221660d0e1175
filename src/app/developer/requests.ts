import { type LoggedRequest, recordRequests } from '@/api/requestLog';
import { createSignal } from '@/lib/signal';

const LIMIT = 200;

/** Logged requests, newest first. */
export const requests = createSignal<LoggedRequest[]>([]);

function keep(request: LoggedRequest) {
  const others = requests.get().filter(({ id }) => id !== request.id);
  requests.set([request, ...others].sort((a, b) => b.id - a.id).slice(0, LIMIT));
}

export const startRequestLog = () => recordRequests(keep);
