import type { LoginLimits } from '../records';
import { post, read } from '../row';

export const sessionRows = {
  createSession: post<{ communityId: string }>('/api/session/create_session_for_my_community', { changes: [] }),
  deleteSession: post<{ communityId: string }>('/api/session/delete_session_for_my_community', { changes: [] }),
  fetchSessionsCheck: read<{ communityId?: string }, LoginLimits>('/api/session/check'),
};
