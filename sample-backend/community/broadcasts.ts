import type { BroadcastPushRequest } from '../../src/api/community/broadcasts';
import type { Call, CommunityAnswers } from '../answer';

/** Nothing is delivered: the answer is a share of the members. */
const reaching =
  (share: number) =>
  ({ premium, ship_ids }: BroadcastPushRequest, { state }: Call) => {
    const members = state.members.length - state.blocked.length;
    return { data: { total_users: Math.round(members * share * (ship_ids?.length ?? 1) * (premium ? 0.2 : 1)) } };
  };

export const broadcastAnswers: CommunityAnswers = {
  sendNotification: reaching(1),
  sendNotificationForPackages: reaching(0.15),
  sendNotificationToFreeUsers: reaching(0.6),
  sendNotificationToUnPurchasedUsers: reaching(0.85),
};
