// Creating, editing and expiring the coupons of every kind of offering.
import { randomUUID } from 'node:crypto';

import type { OfferEntry, OfferRequest } from '../../src/api/account/coupons';
import type { AccountAnswers, Call } from '../answer';
import { refuse } from '../chat/store';
import { ownChat } from './chatRecords';
import { ownLockedMessage } from './lockedMessages';
import { hasCode, offer, storedOffers } from './offers';
import { asOwner } from './sales';

type Change = { endDate: number | null; view?: OfferEntry['view'] };

/** The end is counted from the start, also in an edit. */
const endOf = (start: string, endDate: number | null) => ({
  end: endDate ? new Date(Date.parse(start) + endDate).toISOString() : undefined,
  end_time_ms: endDate ?? undefined,
});

/** `checkOwner` responds 403 to anybody but the offering's creator. */
function editing(checkOwner: (call: Call, id: string) => unknown) {
  function offersOf(call: Call, id: string) {
    checkOwner(call, id);
    return storedOffers(call.state, id);
  }
  const find = (call: Call, id: string, offerId: string) =>
    offersOf(call, id).find(({ _id }) => _id === offerId) ?? refuse(404, 'There is no such offer.');

  return {
    create(call: Call, id: string, body: OfferRequest) {
      const offers = offersOf(call, id);
      if (offers.some((entry) => hasCode(entry, body.codeName))) refuse(400, 'This coupon code exists already.');
      const start = new Date(Date.now() + body.startDate).toISOString();
      offers.push(
        offer(body.codeName, {
          _id: randomUUID(),
          discount_percentage: body.discountValue ?? undefined,
          discounted_price: body.discountByPrice ?? undefined,
          view: body.view,
          start,
          ...endOf(start, body.endDate),
        }),
      );
      return {};
    },
    edit(call: Call, id: string, offerId: string, { endDate, view }: Change) {
      const entry = find(call, id, offerId);
      Object.assign(entry, { view: view ?? entry.view }, endOf(entry.start, endDate));
      return {};
    },
    expire(call: Call, id: string, offerId: string) {
      find(call, id, offerId).expired = true;
      return {};
    },
  };
}

type OfChannel = { channelID: string };

const byChannelID = ({ create, edit, expire }: ReturnType<typeof editing>) => ({
  create: (body: OfferRequest & OfChannel, call: Call) => create(call, body.channelID, body),
  edit: (body: Change & OfChannel & { editOfferID: string }, call: Call) =>
    edit(call, body.channelID, body.editOfferID, body),
  expire: (body: OfChannel & { offerToExpire: string }, call: Call) => expire(call, body.channelID, body.offerToExpire),
});

const locked = editing(ownLockedMessage);
const service = editing(asOwner);
const chat = byChannelID(editing(ownChat));
const other = byChannelID(editing(asOwner));

export const offerAnswers: AccountAnswers = {
  submitLockedMessageOffer: (body, call) => locked.create(call, body.lockedMessageID, body),
  submitEditedLockedMessageOffer: (body, call) => locked.edit(call, body.lockedMessageID, body.editOfferID, body),
  expireLockedMessageOffer: (body, call) => locked.expire(call, body.lockedMessageID, body.offerToExpire),

  addOfferService: (body, call) => service.create(call, body.id, body),
  submitEditedSubscriptionServiceOffer: (body, call) => service.edit(call, body.serviceId, body.offerIdToEdit, body),
  expireSubscriptionServiceOffer: (body, call) => service.expire(call, body.serviceId, body.offerIdToExpire),

  submitSubscriptionChannelOffer: chat.create,
  submitSubscriptionGroupOffer: chat.create,
  submitSubscriptionOffer: other.create,
  submitSubscriptionCourseOffer: other.create,
  submitSubscriptionWebinarOffer: other.create,

  submitEditedSubscriptionChannelOffer: chat.edit,
  submitEditedSubscriptionGroupOffer: chat.edit,
  submitEditedSubscriptionOffer: other.edit,
  submitEditedSubscriptionCourseOffer: other.edit,
  submitEditedSubscriptionWebinarOffer: other.edit,

  expireSubscriptionChannelOffer: chat.expire,
  expireSubscriptionGroupOffer: chat.expire,
  expireSubscriptionOffer: other.expire,
  expireSubscriptionCourseOffer: other.expire,
  expireSubscriptionWebinarOffer: other.expire,
};
