import { accountApi } from '@/api';
import { buildConfig, isMultiCommunity } from '@/config/build';
import { debounce } from '@/lib/debounce';
import { sleep } from '@/lib/sleep';
import { chatScreens } from '@/navigation/resolveTarget';
import { currentRoute, navigate, replace } from '@/navigation/rootNavigation';
import { buildSettings } from '@/platform/buildValues';
import type { PushPayload } from '@/platform/notificationTypes';

import { session } from '../auth/session';
import { switchCommunity } from '../community/switchCommunity';
import { redirectToScreenFromNotification } from '../links/offeringLinks';
import { openPushedPage } from '../links/openPushedPage';
import { openWhenReady } from '../links/openWhenReady';
import { isShop } from '../links/salesPage';
import { openNotificationTarget } from './openNotificationTarget';
import { removeNotification } from './receive';

/** A press can be reported more than once, and switching community takes time. */
const DELAY = 1000;

const isChatType = (type: string): type is keyof typeof chatScreens => Object.hasOwn(chatScreens, type);

/** `id` identifies the pressed notification, which represents all messages of its chat. */
async function handleNotificationClick(payload: PushPayload, id?: string) {
  const { type = '', channelID, channelName, msgSenderID } = payload;
  const isChatOpen = ['ChannelChat', 'GroupChat', 'DirectChat'].includes(currentRoute() ?? '');
  const open = isChatOpen ? replace : navigate;
  if (type === 'messaging' && msgSenderID) open('DirectChat', { userID: msgSenderID, channelName });
  else if (isChatType(type)) {
    open(chatScreens[type], { channelID, redirectFromNotification: true, channelType: type });
  }
  if (id) await removeNotification(id);
}

function openEvent({ is_lms_course, lms_data = '', offline_event, _id }: PushPayload) {
  if (is_lms_course === 'true') navigate('LessonRedirection', JSON.parse(lms_data));
  else if (offline_event === 'true') navigate('SingleEvent', { itemId: _id });
  else navigate('WebinarSingleDetailedPage', { id: _id });
}

function redirectToScreen(payload: PushPayload, id?: string) {
  if (payload.is_community !== 'true') {
    // Notifications displayed by iOS itself carry the backend's original field names.
    const { zove_channelID: channelID, zove_channelType: type, zove_channelName: channelName } = payload;
    const sent = type ? { type, channelID, channelName } : {};
    void handleNotificationClick({ ...payload, ...sent }, id);
    return;
  }
  const { redirection_type: target, redirection_url: uri, tmDomain: domain = '', redirection_path = '' } = payload;
  if (openNotificationTarget({ ...payload, type: target }, true)) return;
  if (target === 'path' && payload.type === 'devadave') navigate('DevaDaveWebView', { domain, redirection_path });
  else if (target === 'url' && uri) void openPushedPage(uri, { auth: false, sells: isShop(uri) });
  else if (target === 'Events') openEvent(payload);
  else void redirectToScreenFromNotification(payload.url_prefix, payload);
}

/** Reports the press to the backend, for the community that tracks notification opens. */
function acknowledge({ is_community, redirection_type = '', impressionId, impression_id }: PushPayload) {
  const { community_id, app_name } = buildConfig;
  if (!community_id || community_id !== buildSettings.notificationAckCommunityId) return;
  accountApi.sendNotificationAcknowledgement(
    {
      action_type: 'clicked',
      community_id,
      source: app_name ?? '',
      impression_id: impressionId ?? impression_id ?? null,
      action_time: new Date().toISOString(),
      type: is_community === 'true' ? redirection_type : 'chat',
    },
    () => {},
  );
}

const untilSignedIn = () =>
  new Promise<void>((resolve) => {
    const unsubscribe = session.subscribe(check);
    function check() {
      if (!session.get()?.member) return;
      unsubscribe();
      resolve();
    }
    check();
  });

/** Calls `leave` unless the member wants to stay with what is unsaved. */
export type LeaveAll = (leave: () => void) => void;

let presses = 0;

async function redirect(payload: PushPayload, id?: string, leaveAll: LeaveAll = (leave) => leave()) {
  const { community_id } = payload;
  const isElsewhere = () => isMultiCommunity && !!community_id && community_id !== session.get()?.commData;
  if (isMultiCommunity) {
    const press = ++presses;
    // Don't wait for the home yet: the current community may be blocked, or none may be chosen.
    await untilSignedIn();
    if (press !== presses) return;
    if (community_id && isElsewhere()) {
      await new Promise<void>(leaveAll);
      await switchCommunity(community_id);
    }
    await sleep(DELAY);
  }
  openWhenReady(() => {
    // The community may have refused the member, who has chosen another one since.
    if (isElsewhere()) return;
    try {
      redirectToScreen(payload, id);
      acknowledge(payload);
    } catch (reason) {
      console.warn('The notification leads nowhere', reason);
    }
  });
}

/** Navigates to a pressed notification's target. Debounced, so the last press wins. */
export const handleNotificationRedirection = debounce(redirect, DELAY);
