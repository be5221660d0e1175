import type { LoginLimits } from '../records';
import { post } from '../row';

export const sessionRows = {
  createSession: post<{ communityId: string }>('/api/session/create_session_for_my_community'),
  deleteSession: post<{ communityId: string }>('/api/session/delete_session_for_my_community'),
  fetchSessionsCheck: post<{ communityId?: string }, LoginLimits>('/api/session/check'),
};
