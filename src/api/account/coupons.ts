import { type Data, post } from '../row';
import type { OfMessage } from './lockedMessages';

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
  codeName: string;
  /** Milliseconds from now. */
  startDate: number;
  /** Milliseconds from the start; null for no end. */
  endDate: number | null;
  view: OfferEntry['view'];
} & ({ discountByPrice: number; discountValue: null } | { discountByPrice: null; discountValue: number });

type OfferEdit = Pick<OfferRequest, 'view' | 'endDate'> & { editOfferID: string };
type OfferExpiry = { offerToExpire: string };

/** Courses and webinars too have their id here. */
type OfChannel = { channelID: string };
type SubscriptionOffer = OfferRequest & OfChannel & { view: 'Private' };

type OfService = { serviceType: 'onevonesync' };
type ServiceOffer = OfService & { serviceId: string };

type OfferCheck = { channelID: string; offer: string };

export const couponRows = {
  submitLockedMessageOffer: post<OfferRequest & OfMessage>('/api/sendlockedmessage/newoffer'),
  submitSubscriptionOffer: post<SubscriptionOffer>('/api/automation/newoffer'),
  submitSubscriptionChannelOffer: post<SubscriptionOffer>('/api/createchannel/newoffer'),
  submitSubscriptionGroupOffer: post<SubscriptionOffer>('/api/creategroup/newoffer'),
  submitSubscriptionCourseOffer: post<SubscriptionOffer>('/api/createcourse/newoffer'),
  submitSubscriptionWebinarOffer: post<SubscriptionOffer>('/api/webinar/v1/newoffer'),
  verifyLockedMessageOfferCode: post<OfMessage & { offer: string }, Data<OfferCheckResult>>(
    '/api/sendlockedmessage/verifyoffer',
  ),
  submitEditedLockedMessageOffer: post<OfferEdit & OfMessage>('/api/sendlockedmessage/editoffer'),
  submitEditedSubscriptionOffer: post<OfferEdit & OfChannel>('/api/automation/editoffer'),
  submitEditedSubscriptionChannelOffer: post<OfferEdit & OfChannel>('/api/createchannel/editoffer'),
  submitEditedSubscriptionGroupOffer: post<OfferEdit & OfChannel>('/api/creategroup/editoffer'),
  submitEditedSubscriptionCourseOffer: post<OfferEdit & OfChannel>('/api/createcourse/editoffer'),
  submitEditedSubscriptionWebinarOffer: post<OfferEdit & OfChannel>('/api/webinar/v1/editoffer'),
  expireLockedMessageOffer: post<OfferExpiry & OfMessage>('/api/sendlockedmessage/expireoffer'),
  expireSubscriptionOffer: post<OfferExpiry & OfChannel>('/api/automation/expireoffer'),
  expireSubscriptionChannelOffer: post<OfferExpiry & OfChannel>('/api/createchannel/expireoffer'),
  expireSubscriptionGroupOffer: post<OfferExpiry & OfChannel>('/api/creategroup/expireoffer'),
  expireSubscriptionCourseOffer: post<OfferExpiry & OfChannel>('/api/createcourse/expireoffer'),
  expireSubscriptionWebinarOffer: post<OfferExpiry & OfChannel>('/api/webinar/v1/expireoffer'),
  addOfferService: post<OfferRequest & OfService & { id: string; view: 'Private' }>('/api/offer/provider/addoffer'),
  submitEditedSubscriptionServiceOffer: post<ServiceOffer & { offerIdToEdit: string; endDate: number | null }>(
    '/api/offer/provider/editoffer',
  ),
  expireSubscriptionServiceOffer: post<ServiceOffer & { offerIdToExpire: string }>('/api/offer/provider/expireoffer'),
  verifyAutomationoffer: post<OfferCheck, Data<OfferCheckResult>>('/api/automation/verifyoffer'),
  verifyCourseoffer: post<
    OfferCheck & { installment_id?: string; installment_plan_id?: string },
    Data<OfferCheckResult>
  >('/api/createcourse/verifyoffer'),
  verifyWebinaroffer: post<OfferCheck, Data<OfferCheckResult>>('/api/webinar/v1/verifyoffer'),
  verifyZoveOffer: post<OfferCheck & { type: 'ZoveChannelChat' | 'ZoveGroupChat' }, Data<OfferCheckResult>>(
    '/api/payments/startautomationpaymentonolvo/verifyoffer',
  ),
};
