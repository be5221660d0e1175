import { affiliateRows } from './affiliates';
import { automationGroupRows, automationGroupRowsByHand } from './automationGroups';
import { brokerRows } from './brokers';
import { buyerRows } from './buyers';
import { channelMemberRows } from './channelMembers';
import { channelRows } from './channels';
import { chatRows, chatRowsByHand } from './chats';
import { collaboratorRows } from './collaborators';
import { contactRows } from './contacts';
import { couponRows } from './coupons';
import { courseRows, courseRowsByHand } from './courses';
import { dashboardRows, dashboardRowsByHand } from './dashboard';
import { forumRows } from './forum';
import { invoiceRows } from './invoices';
import { lockedMessageRows } from './lockedMessages';
import { paymentRows } from './payments';
import { payoutRows } from './payouts';
import { profileRows } from './profile';
import { pushRows, pushRowsByHand } from './pushNotifications';
import { searchRows } from './search';
import { serviceRows } from './services';
import { sessionRows } from './sessions';
import { settingsRows } from './settings';
import { signInRows, signInRowsByHand } from './signIn';
import { subscriptionRows } from './subscriptions';
import { tipRows } from './tips';
import { trackingRows } from './tracking';
import { webinarRows } from './webinars';

/** All of the backend's endpoints, with those that no screen calls. */
export const accountRows = {
  ...affiliateRows,
  ...automationGroupRows,
  ...brokerRows,
  ...buyerRows,
  ...channelMemberRows,
  ...channelRows,
  ...chatRows,
  ...collaboratorRows,
  ...contactRows,
  ...couponRows,
  ...courseRows,
  ...dashboardRows,
  ...forumRows,
  ...invoiceRows,
  ...lockedMessageRows,
  ...paymentRows,
  ...payoutRows,
  ...profileRows,
  ...pushRows,
  ...searchRows,
  ...serviceRows,
  ...sessionRows,
  ...settingsRows,
  ...signInRows,
  ...subscriptionRows,
  ...tipRows,
  ...trackingRows,
  ...webinarRows,
};

export const accountRowsByHand = {
  ...automationGroupRowsByHand,
  ...chatRowsByHand,
  ...courseRowsByHand,
  ...dashboardRowsByHand,
  ...pushRowsByHand,
  ...signInRowsByHand,
};
