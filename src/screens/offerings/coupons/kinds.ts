// The endpoints and request bodies of coupons, by kind of offering.
import { accountApi, asPromise } from '@/api';
import type { OfferEntry, OfferRequest } from '@/api/account/coupons';
import type { CouponKindKey } from '@/navigation/params/offerings';

type OfferChange = Pick<OfferRequest, 'view' | 'endDate'>;

/** `id` is the offering's. */
export type CouponCalls = {
  create: (id: string, offer: OfferRequest) => Promise<unknown>;
  edit: (id: string, offerId: string, change: OfferChange) => Promise<unknown>;
  expire: (id: string, offerId: string) => Promise<unknown>;
};

type CouponKind = CouponCalls & {
  /** The dashboard's `channelType`. The editor's is the key in `couponKinds`. */
  dashboardType: string;
  read: (id: string) => Promise<OfferEntry[] | undefined>;
};

export const lockedMessageCalls: CouponCalls = {
  create: (lockedMessageID, offer) => asPromise(accountApi.submitLockedMessageOffer, { ...offer, lockedMessageID }),
  edit: (lockedMessageID, editOfferID, change) =>
    asPromise(accountApi.submitEditedLockedMessageOffer, { ...change, lockedMessageID, editOfferID }),
  expire: (lockedMessageID, offerToExpire) =>
    asPromise(accountApi.expireLockedMessageOffer, { lockedMessageID, offerToExpire }),
};

/** For the kinds whose bodies name the offering as `channelID`. `name` is the part in which their endpoints differ. */
const byChannelID = (name: '' | 'Channel' | 'Group' | 'Course' | 'Webinar'): CouponCalls => ({
  create: (channelID, offer) =>
    asPromise(accountApi[`submitSubscription${name}Offer`], { ...offer, view: 'Private', channelID }),
  edit: (channelID, editOfferID, change) =>
    asPromise(accountApi[`submitEditedSubscription${name}Offer`], { ...change, channelID, editOfferID }),
  expire: (channelID, offerToExpire) =>
    asPromise(accountApi[`expireSubscription${name}Offer`], { channelID, offerToExpire }),
});

const serviceType = 'onevonesync';

export const couponKinds: Record<CouponKindKey, CouponKind> = {
  channel: {
    ...byChannelID('Channel'),
    dashboardType: 'ZovePaidChannel',
    read: async (channelID) =>
      (await asPromise(accountApi.fetchChannelDetailsFromIDV2, { channelID })).channelData?.offer_obj,
  },
  group: {
    ...byChannelID('Group'),
    dashboardType: 'ZovePaidGroup',
    read: async (channelID) =>
      (await asPromise(accountApi.fetchGroupDetailsFromIDV2, { channelID })).channelData?.offer_obj,
  },
  automation: {
    ...byChannelID(''),
    dashboardType: 'ZovePay',
    read: async (channelID) =>
      (await asPromise(accountApi.fetchSingleAutomatedGroupDetail, { channelID })).channelData?.offer_obj,
  },
  course: {
    ...byChannelID('Course'),
    dashboardType: 'ZoveCourse',
    read: async (courseID) => (await asPromise(accountApi.getCourseFromId, { courseID })).offer_obj,
  },
  webinar: {
    ...byChannelID('Webinar'),
    dashboardType: 'ZoveWebinar',
    read: async (webinarID) => (await asPromise(accountApi.getWebinarFromId, { webinarID })).webinarData?.offer_obj,
  },
  '1v1service': {
    dashboardType: '1v1Service',
    read: async (serviceId) => (await asPromise(accountApi.getSingleService, { serviceId })).data?.offersOfThisService,
    create: (id, { codeName, startDate, endDate, ...discount }) =>
      asPromise(accountApi.addOfferService, {
        codeName,
        startDate,
        endDate,
        serviceType,
        ...discount,
        view: 'Private',
        id,
      }),
    edit: (serviceId, offerIdToEdit, { endDate }) =>
      asPromise(accountApi.submitEditedSubscriptionServiceOffer, { serviceId, serviceType, offerIdToEdit, endDate }),
    expire: (serviceId, offerIdToExpire) =>
      asPromise(accountApi.expireSubscriptionServiceOffer, { serviceId, serviceType, offerIdToExpire }),
  },
};

export const kindKeyOf = (dashboardType: string | undefined) =>
  (Object.keys(couponKinds) as CouponKindKey[]).find((key) => couponKinds[key].dashboardType === dashboardType);
