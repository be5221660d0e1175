import { onChange } from '@/api/changes';
import { onTokenRefused } from '@/api/session';
import { hasDeveloperTools } from '@/config/app';
import { deletePushToken } from '@/platform/push';
import { followScreenReader } from '@/platform/screenReader';
import { clearWebData } from '@/platform/webData';
import { sendUserLogout } from '@/state/analytics';
import { endSession, onSignOut } from '@/state/auth/signOut';
import { leaveChat } from '@/state/chat/chatConnection';
import { resetSupportUser } from '@/state/chat/supportChat';
import { followLeaving } from '@/state/keptTexts';
import { resetLessonProgress } from '@/state/lessonProgress';
import { clearNotifications } from '@/state/notifications/receive';
import { followDevice, onReturn } from '@/state/queries';
import { refreshAfter, refreshOldRights } from '@/state/staleData';
import { repeatFailedReads } from '@/state/storeReads';

import { startRequestLog } from './developer/requests';

/**
 * Registers everything that must be in place before the first screen mounts. On phones a module is evaluated only when
 * one of its exports is first used (inline requires), so a module that registered itself might never do so.
 */
export function startListeners() {
  onSignOut(leaveChat);
  onSignOut(clearNotifications);
  onSignOut(deletePushToken);
  onSignOut(clearWebData);
  onSignOut(resetSupportUser);
  onSignOut(resetLessonProgress);
  onSignOut(sendUserLogout);
  onTokenRefused(() => void endSession());
  onChange(refreshAfter);
  followDevice();
  onReturn(repeatFailedReads);
  onReturn(refreshOldRights);
  followScreenReader();
  followLeaving();
  if (hasDeveloperTools) startRequestLog();
}
