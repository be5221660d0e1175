import { randomBytes, randomUUID } from 'node:crypto';

import type { LockedMessageRequest } from '../../src/api/account/lockedMessages';
import { rupees } from '../../src/features/selling/prices';
import { unlockPrice } from '../../src/screens/offerings/lockedMessages/lockedPrice';
import type { AccountAnswers, Call, CommunityAnswers } from '../answer';
import { addMessage } from '../chat/changes';
import { findChat, refuse } from '../chat/store';
import { checkoutPage } from '../pages';
import { addPost } from '../posts/store';
import { inDays } from '../time';
import { keep } from '../uploads';
import { hasExpired, LOCKED_PREFIX, lockedByCode, lockedById, lockedMessage, lockedReply } from './lockedRecords';
import { couponFor, verifyCoupon } from './offers';
import { affiliateProgramme } from './sales';

/** Returns the message, or responds 403 to anybody but its creator. */
export function ownLockedMessage({ state, member }: Call, id: string) {
  const message = lockedById(state, id);
  return message.creatorId === member().id ? message : refuse(403, 'Only its creator may do this.');
}

function fieldsOf(id: string, body: LockedMessageRequest) {
  const { messagePrice: price, expiryPeriod: period, affiliateData } = body;
  return {
    price,
    visible_message_text: body.visibleMessageText,
    content: {
      locked_message_text: body.messageText ?? '',
      locked_message_image: body.imagesArray ?? [],
      locked_message_video: body.videoArray ?? [],
      locked_message_audio: body.audioArray ?? [],
      locked_message_file: body.fileArray ?? [],
    },
    expiry: body.isSwitchExpire ? { at: Date.now() + period, period, isPublic: body.isSwitchExpirePublic } : undefined,
    affiliateData: affiliateData.isActive
      ? affiliateProgramme(id, 'lockedMessage', price, Number(affiliateData.affiliationCut))
      : undefined,
  };
}

function create(body: LockedMessageRequest, { state, member }: Call, isInChat = false) {
  const refcode = randomBytes(4).toString('hex');
  const id = `locked-${refcode}`;
  state.lockedMessages.unshift(lockedMessage(refcode, 0, { ...fieldsOf(id, body), creatorId: member().id, isInChat }));
  return { id, refcode };
}

export const lockedMessageAnswers: AccountAnswers = {
  fetchLockedMessage: ({ messageID }, { state, member }) => lockedReply(state, lockedById(state, messageID), member()),
  fetchLockedMessageByRefCode: ({ refCode }, { state, member }) =>
    lockedReply(state, lockedByCode(state, refCode), member()),
  fetchLockedMessageAsAdmin: ({ messageID }, call) =>
    lockedReply(call.state, ownLockedMessage(call, messageID), call.member(), true),

  sendLockedMessageDirect: (body, call) => create(body, call),

  sendLockedMessage(body, call) {
    const chat = findChat(call.state, body.channelID) ?? refuse(404, 'There is no such chat.');
    const { id, refcode } = create(body, call, true);
    addMessage(call.state, chat, call.member().id, {
      text: body.visibleMessageText,
      payperviewFlag: true,
      dorveskPayPerViewMsgID: id,
      urlToSet: `https://community.example/lm/${refcode}`,
    });
    return { id };
  },

  editLockedMessage(body, call) {
    const id = body.messageID;
    const message = Object.assign(ownLockedMessage(call, id), fieldsOf(id, body));
    for (const post of call.state.posts) {
      const card = post.media?.find(({ c_url_identifier }) => c_url_identifier === message.locked_message_refcode);
      if (!card) continue;
      Object.assign(card, { price: message.price, expire_time: message.expiry?.at });
      post.is_expired = hasExpired(message);
    }
    return { id };
  },

  submitLockedMessageComment({ lockedMessageID, comment }, call) {
    const comments = ownLockedMessage(call, lockedMessageID).locked_message_comment;
    comments.push({ _id: randomUUID(), comment, createdAt: inDays(0) });
    return {};
  },

  submitEditedLockedMessageComment({ lockedMessageID, editMessageID, comment }, call) {
    const found = ownLockedMessage(call, lockedMessageID).locked_message_comment.find(
      ({ _id }) => _id === editMessageID,
    );
    (found ?? refuse(404, 'There is no such comment.')).comment = comment;
    return {};
  },

  deleteLockedMessageComment({ lockedMessageID, messageToDelete }, call) {
    const message = ownLockedMessage(call, lockedMessageID);
    message.locked_message_comment = message.locked_message_comment.filter(({ _id }) => _id !== messageToDelete);
    return {};
  },

  verifyLockedMessageOfferCode: ({ lockedMessageID, offer }, call) =>
    verifyCoupon({ channelID: lockedMessageID, offer }, call),

  uploadLockedMessageAudio: (form, call) => ({ audiourl: keep(form, call) }),
  uploadLockedMessageFile: (form, call) => ({
    url: keep(form, call, randomBytes(10).toString('hex')),
    parseUrlOnFrontEnd: true,
  }),
};

export const lockedCardAnswers: CommunityAnswers = {
  createLockedMessage({ activity, spaces }, call) {
    const [card] = activity.media;
    const message = ownLockedMessage(call, card.thumbnail_url);
    const link = { c_url_prefix: LOCKED_PREFIX, c_url_identifier: message.locked_message_refcode };
    const media = [{ ...card, ...link, price: message.price, expire_time: message.expiry?.at }];
    return { data: addPost(call, { ...activity, spaces, media }) };
  },
};

export const lockedCheckout = checkoutPage(({ state, member, url: { pathname, searchParams: query } }) => {
  const message = lockedByCode(state, pathname.split('/').at(-1)!);
  if (hasExpired(message)) refuse(410, 'This message has expired.');
  return {
    title: message.visible_message_text,
    price: rupees(unlockPrice(message.price, couponFor(state, message.id, query.get('code')))),
    complete: () => message.buyers.unshift(member().id),
  };
});
