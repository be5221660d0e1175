import { withMetadata } from '../account/settings';
import type { Area } from '../area';
import { MASTER_PACKAGE } from '../network/membership';
import { affiliateAnswers } from './affiliates';
import { chatCheckouts } from './chatCheckout';
import { type RecordChanges, sampleRecordChanges } from './chatRecords';
import { chatOfferingAnswers } from './chats';
import { chatSubscriptionAnswers, type ChatSubscriptions, sampleChatSubscriptions } from './chatSubscriptions';
import { editorAnswers } from './editors';
import { freeProductAnswers, type KeptFreeProduct, sampleFreeProducts } from './freeProducts';
import { groupListAnswers } from './groupList';
import { type KeptGroup, sampleGroups } from './groupRecords';
import { groupAnswers, groupCheckout } from './groups';
import { lockedCardAnswers, lockedCheckout, lockedMessageAnswers } from './lockedMessages';
import { type KeptLockedMessage, sampleLockedMessages } from './lockedRecords';
import { offerAnswers } from './offerEditing';
import { type OffersByOffering, sampleOffers } from './offers';
import { packagePage, unlock } from './packagePage';
import { type KeptPackage, packageByCode, samplePackages } from './packageRecords';
import { packageSettingAnswers } from './packages';
import { freeProductPage, sitePage } from './sitePage';
import { type KeptWebinar, sampleWebinars } from './webinarRecords';
import { webinarAnswers, webinarCheckout } from './webinars';

export type OfferingsSlice = {
  /** Overrides for the records of channels and groups. */
  chatRecords: RecordChanges;
  chatSubscriptions: ChatSubscriptions;
  automationGroups: KeptGroup[];
  webinars: KeptWebinar[];
  /** Newest first. */
  lockedMessages: KeptLockedMessage[];
  /** Newest first. */
  freeProducts: KeptFreeProduct[];
  packages: KeptPackage[];
  offers: OffersByOffering;
};

export const offeringsArea = {
  seed: () => ({
    chatRecords: sampleRecordChanges(),
    chatSubscriptions: sampleChatSubscriptions(),
    automationGroups: sampleGroups(),
    webinars: sampleWebinars(),
    lockedMessages: sampleLockedMessages(),
    freeProducts: sampleFreeProducts(),
    packages: samplePackages(),
    offers: sampleOffers(),
  }),
  afterSeed(state) {
    const membership = packageByCode(state, MASTER_PACKAGE);
    for (const id of Object.keys(membership.buyers)) unlock(state, membership, id);
  },
  accountAnswers: [
    chatOfferingAnswers,
    chatSubscriptionAnswers,
    groupAnswers,
    groupListAnswers,
    webinarAnswers,
    lockedMessageAnswers,
    freeProductAnswers,
    affiliateAnswers,
    editorAnswers,
    offerAnswers,
  ],
  communityAnswers: [lockedCardAnswers, packageSettingAnswers],
  needNoAnswer: ['fetchUserBalance'],
  pages: {
    ...chatCheckouts,
    '/checkout/g/:code': groupCheckout,
    '/checkout/webinar/:code': webinarCheckout,
    '/checkout/lm/:code': lockedCheckout,
    '/site/pick-package/:code': packagePage,
    '/site/lg/:code': freeProductPage,
    '/site/*': sitePage,
    // The creator's own link to a service.
    '/pages/service/:code': sitePage,
  },
  states: {
    eventToggles: withMetadata({ events_details: { toggles_for_events: true } }),
    masterSubscription: withMetadata({
      is_master_subscription_enabled: true,
      package_url: 'https://community.example/pick-package/year',
      disclaimer_text:
        'These courses are for education and are no investment advice. They are sold together, as one yearly membership.',
    }),
  },
} satisfies Area<OfferingsSlice>;
