/*
 * Declares the requests that create, edit, expire and check discount codes, with separate rows for
 * each kind of offering because each kind has its own URL. The bodies are built by intersecting an
 * offer type with the type that identifies the offering: `OfMessage`, `OfChannel` or `OfService`.
 * Creation sends the whole offer, an edit sends the new end and, except for services, the view,
 * and expiry sends only ids. All the posts list `products` under `changes`; the checks are reads
 * and answer with an `OfferCheckResult`.
 */
import { type Data, post, read } from '../row';
import type { OfMessage } from './lockedMessages';

/**
 * Nothing here forces exactly one of percentage and rupees to be set, unlike in `OfferRequest`, so
 * code that shows a discount must also handle both being missing.
 */
type Discount = {
  code: string;
  discount_percentage?: number;
  /** Rupees taken off. */
  discounted_price?: number;
  new_price?: number;
};

/** A discount code on one offering. */
export type OfferEntry = Discount & {
  _id: string;
  start: string;
  /** Missing where the offer never ends. */
  end?: string;
  /**
   * A number, whereas `start` and `end` are strings, so they can't be compared without conversion.
   * It is optional independently of `end`.
   */
  end_time_ms?: number;
  view: 'Public' | 'Private';
  expired?: boolean;
};

export type OfferCheckResult = Discount & {
  /** The instalment plan that the code is for. */
  plan_id?: string;
};

/** A new offer, without the offering's id. */
export type OfferRequest = {
  /**
   * Times are relative, so a code that starts in one hour and runs for one day has a `startDate`
   * of 3600000 and an `endDate` of 86400000, not two timestamps.
   */
  codeName: string;
  /** Milliseconds from now. */
  startDate: number;
  /** Milliseconds from the start; null for no end. */
  endDate: number | null;
  /**
   * The union that closes this type demands one number and one explicit null: a `discountByPrice`
   * of 200 with a `discountValue` of null compiles, but two numbers, two nulls or a left-out field
   * do not.
   */
  view: OfferEntry['view'];
} & ({ discountByPrice: number; discountValue: null } | { discountByPrice: null; discountValue: number });

/**
 * Code, discount and start are not part of an edit, so changing one of them takes a new offer.
 * `endDate` must be given even if only the view changes, and null removes the end.
 */
type OfferEdit = Pick<OfferRequest, 'view' | 'endDate'> & { editOfferID: string };
/**
 * The offer's id has a different field name in each request: `editOfferID` and `offerToExpire`
 * here, `offerIdToEdit` and `offerIdToExpire` for services.
 */
type OfferExpiry = { offerToExpire: string };

/** Courses and webinars too have their id here. */
type OfChannel = { channelID: string };
/**
 * Intersecting the two `view` types leaves only "Private", so a public subscription offer doesn't
 * compile. Offers on locked messages accept both values.
 */
type SubscriptionOffer = OfferRequest & OfChannel & { view: 'Private' };

type OfService = { serviceType: 'onevonesync' };
/**
 * Only edit and expiry use this type; `addOfferService` sends the service's id as `id` instead of
 * `serviceId`.
 */
type ServiceOffer = OfService & { serviceId: string };

/**
 * Locked messages are checked with `lockedMessageID` instead of `channelID`, and the course check
 * adds optional instalment ids.
 */
type OfferCheck = { channelID: string; offer: string };

/**
 * The rows for subscriptions, channels, groups, courses and webinars share their request types, so
 * the compiler can't tell when a course's id goes to the group row. The caller must pick the key
 * that fits the offering.
 */
export const couponRows = {
  submitLockedMessageOffer: post<OfferRequest & OfMessage>('/api/sendlockedmessage/newoffer', {
    changes: ['products'],
  }),
  submitSubscriptionOffer: post<SubscriptionOffer>('/api/automation/newoffer', { changes: ['products'] }),
  submitSubscriptionChannelOffer: post<SubscriptionOffer>('/api/createchannel/newoffer', { changes: ['products'] }),
  submitSubscriptionGroupOffer: post<SubscriptionOffer>('/api/creategroup/newoffer', { changes: ['products'] }),
  submitSubscriptionCourseOffer: post<SubscriptionOffer>('/api/createcourse/newoffer', { changes: ['products'] }),
  submitSubscriptionWebinarOffer: post<SubscriptionOffer>('/api/webinar/v1/newoffer', { changes: ['products'] }),
  verifyLockedMessageOfferCode: read<OfMessage & { offer: string }, Data<OfferCheckResult>>(
    '/api/sendlockedmessage/verifyoffer',
  ),
  submitEditedLockedMessageOffer: post<OfferEdit & OfMessage>('/api/sendlockedmessage/editoffer', {
    changes: ['products'],
  }),
  submitEditedSubscriptionOffer: post<OfferEdit & OfChannel>('/api/automation/editoffer', { changes: ['products'] }),
  submitEditedSubscriptionChannelOffer: post<OfferEdit & OfChannel>('/api/createchannel/editoffer', {
    changes: ['products'],
  }),
  submitEditedSubscriptionGroupOffer: post<OfferEdit & OfChannel>('/api/creategroup/editoffer', {
    changes: ['products'],
  }),
  submitEditedSubscriptionCourseOffer: post<OfferEdit & OfChannel>('/api/createcourse/editoffer', {
    changes: ['products'],
  }),
  submitEditedSubscriptionWebinarOffer: post<OfferEdit & OfChannel>('/api/webinar/v1/editoffer', {
    changes: ['products'],
  }),
  expireLockedMessageOffer: post<OfferExpiry & OfMessage>('/api/sendlockedmessage/expireoffer', {
    changes: ['products'],
  }),
  expireSubscriptionOffer: post<OfferExpiry & OfChannel>('/api/automation/expireoffer', { changes: ['products'] }),
  expireSubscriptionChannelOffer: post<OfferExpiry & OfChannel>('/api/createchannel/expireoffer', {
    changes: ['products'],
  }),
  expireSubscriptionGroupOffer: post<OfferExpiry & OfChannel>('/api/creategroup/expireoffer', {
    changes: ['products'],
  }),
  expireSubscriptionCourseOffer: post<OfferExpiry & OfChannel>('/api/createcourse/expireoffer', {
    changes: ['products'],
  }),
  expireSubscriptionWebinarOffer: post<OfferExpiry & OfChannel>('/api/webinar/v1/expireoffer', {
    changes: ['products'],
  }),
  addOfferService: post<OfferRequest & OfService & { id: string; view: 'Private' }>('/api/offer/provider/addoffer', {
    changes: ['products'],
  }),
  submitEditedSubscriptionServiceOffer: post<ServiceOffer & { offerIdToEdit: string; endDate: number | null }>(
    '/api/offer/provider/editoffer',
    { changes: ['products'] },
  ),
  expireSubscriptionServiceOffer: post<ServiceOffer & { offerIdToExpire: string }>('/api/offer/provider/expireoffer', {
    changes: ['products'],
  }),
  verifyAutomationoffer: read<OfferCheck, Data<OfferCheckResult>>('/api/automation/verifyoffer'),
  verifyCourseoffer: read<
    OfferCheck & { installment_id?: string; installment_plan_id?: string },
    Data<OfferCheckResult>
  >('/api/createcourse/verifyoffer'),
  verifyWebinaroffer: read<OfferCheck, Data<OfferCheckResult>>('/api/webinar/v1/verifyoffer'),
  verifyZoveOffer: read<OfferCheck & { type: 'ZoveChannelChat' | 'ZoveGroupChat' }, Data<OfferCheckResult>>(
    '/api/payments/startautomationpaymentonolvo/verifyoffer',
  ),
};
