import dayjs from 'dayjs';

import type { LockedMessageRecord } from '../../src/api/account/lockedMessages';
import { DAY } from '../../src/lib/units';
import { cast } from '../account/cast';
import { crowdIds } from '../account/crowd';
import type { Member } from '../account/members';
import { refuse } from '../chat/store';
import { cover, handout, type Subject, type Topic } from '../pictures';
import type { State } from '../state';
import { inDays } from '../time';
import { listedOffers, offer } from './offers';
import { affiliateProgramme, OFFERING_HOST } from './sales';

export const LOCKED_PREFIX = `${OFFERING_HOST}/lm/`;

type ContentKey = `locked_message_${'text' | 'image' | 'video' | 'audio' | 'file'}`;

export type KeptLockedMessage = Pick<LockedMessageRecord, 'id' | 'locked_message_refcode' | 'affiliateData'> &
  Required<Pick<LockedMessageRecord, 'visible_message_text' | 'offer_obj' | 'locked_message_comment'>> & {
    creatorId: string;
    createdAt: string;
    price: number;
    content: Pick<LockedMessageRecord, ContentKey>;
    /** `at` is a timestamp, `period` the duration that the creator chose. Both are in milliseconds. */
    expiry?: { at: number; period: number; isPublic: boolean };
    /** Member ids, newest first. */
    buyers: string[];
    /** Sent to a chat, so the store doesn't list it. */
    isInChat?: boolean;
    /** Even its creator gets the content only from the owner's endpoint. */
    needsOwnerView?: boolean;
  };

export const handouts = (...topics: Topic[]) =>
  topics.map((topic, index) => ({ url: handout(topic), imgid: index + 1 }));

export const videos = (...subjects: Subject[]) =>
  subjects.map((subject, index) => ({ url: '/media/video.mp4', imageurl: cover(subject), videoid: index + 1 }));

export const clips = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ url: '/media/sound.mp3', audioid: index + 1 }));

export const files = (...names: string[]) =>
  names.map((fileName, index) => ({ url: '/media/document.pdf', fileid: index + 1, fileName }));

const expiring = (days: number, isPublic = false) => ({ at: Date.now() + days * DAY, period: 7 * DAY, isPublic });

type Seed = Pick<KeptLockedMessage, 'price' | 'visible_message_text' | 'content'> & Partial<KeptLockedMessage>;

export const lockedMessage = (code: string, daysOld: number, fields: Seed): KeptLockedMessage => ({
  id: `locked-${code}`,
  locked_message_refcode: code,
  creatorId: cast.ishaan,
  createdAt: inDays(-daysOld),
  buyers: [],
  offer_obj: [],
  locked_message_comment: [],
  ...fields,
});

export const sampleLockedMessages = () => [
  lockedMessage('portfolio-review', 0.1, {
    price: 499,
    visible_message_text: 'My own portfolio, line by line: what I sold this quarter, what I kept, and why.',
    content: {
      locked_message_text:
        'I sold two of my three sector funds and moved the money into the index fund. Gold stays at a tenth. ' +
        'The emergency fund grew to eight months, because a year of self-employment taught me that six is tight. ' +
        'The video walks through every line, and the sheet lets you do the same with your own numbers.',
      locked_message_image: handouts('portfolio', 'changes', 'reserve'),
      locked_message_video: videos('talk'),
      locked_message_audio: clips(2),
      locked_message_file: files('Portfolio sheet.pdf', 'Rebalancing.pdf'),
    },
    expiry: expiring(3.5),
    buyers: [cast.kabir, cast.leela, cast.asha, ...crowdIds(21)],
    locked_message_comment: [
      { _id: 'comment-debt', comment: 'Several of you asked: the debt fund is a short one.', createdAt: inDays(-0.06) },
      { _id: 'comment-sheet', comment: 'The sheet now has a column for exit loads.', createdAt: inDays(-0.02) },
    ],
    needsOwnerView: true,
  }),
  lockedMessage('picks', 2, {
    price: 999,
    visible_message_text: 'My five picks for the new year',
    content: {
      locked_message_text:
        'Two banks, an insurer, a paint maker and a logistics firm. The notes give my price for each.',
      locked_message_image: handouts('picks', 'banks'),
      locked_message_file: files('Five picks.pdf'),
    },
    buyers: [cast.leela, ...crowdIds(8)],
    offer_obj: [
      offer('SAVE15', { discount_percentage: 15, view: 'Public', end: inDays(5), end_time_ms: 7 * DAY }),
      offer('FLAT200', { discounted_price: 200, new_price: 799, view: 'Public' }),
      offer('EARLYBIRD', { discount_percentage: 40, end: inDays(-1), expired: true }),
    ],
    locked_message_comment: [
      { _id: 'comment-results', comment: 'The insurer reports on Friday. I will add a note.', createdAt: inDays(-1) },
    ],
    affiliateData: affiliateProgramme('locked-picks', 'lockedMessage', 999, 10),
  }),
  lockedMessage('broker-call', 5, {
    price: 299,
    visible_message_text: 'The call with my broker, recorded: how I got a lower fee in ten minutes.',
    content: {
      locked_message_text: 'Use the three sentences in the file. They work best in the last week of a quarter.',
      locked_message_audio: clips(1),
      locked_message_file: files('What to say.pdf'),
    },
    buyers: [cast.kabir, ...crowdIds(17)],
  }),
  lockedMessage('mistakes', 7, {
    price: 99,
    visible_message_text: 'The three most expensive mistakes I ever made with money.',
    content: {
      locked_message_text:
        'A flat bought in a hurry, a friend’s start-up, and a fund that I sold the week before it recovered. Each one ' +
        'comes with its number and the rule that I follow since.',
    },
    buyers: crowdIds(46),
  }),
  lockedMessage('budget-notes', 8, {
    price: 199,
    visible_message_text: 'My notes on the budget, written the same night.',
    content: { locked_message_text: 'Three changes matter for salaried people, and the new slabs are the smallest.' },
    expiry: expiring(-1),
    buyers: crowdIds(14),
    offer_obj: [offer('BUDGET10', { discount_percentage: 10, view: 'Public', start: inDays(-8) })],
  }),
  lockedMessage('tax-checklist', 30, {
    price: 149,
    visible_message_text: 'Twelve things to check before you file your return.',
    content: {
      locked_message_text: 'Start with the annual statement: most notices come from interest that people forgot.',
      locked_message_image: handouts('filing'),
      locked_message_file: files('Filing checklist.pdf'),
    },
    expiry: expiring(-23, true),
    buyers: [cast.rohan, ...crowdIds(30)],
  }),
];

const findMessage = (state: State, key: 'id' | 'locked_message_refcode', value: string) =>
  state.lockedMessages.find((message) => message[key] === value) ?? refuse(404, 'There is no such message.');

export const lockedById = (state: State, id: string) => findMessage(state, 'id', id);

export const lockedByCode = (state: State, code: string) => findMessage(state, 'locked_message_refcode', code);

export const hasExpired = ({ expiry }: Pick<KeptLockedMessage, 'expiry'>) => !!expiry && expiry.at <= Date.now();

/** The record as this viewer may see it. */
export function lockedReply(state: State, message: KeptLockedMessage, viewer: Member, isOwnerView = false) {
  const { id, price, expiry, buyers } = message;
  const creator = state.members.find((member) => member.id === message.creatorId);
  const isOwner = viewer.id === message.creatorId;
  const purchasedFlag = isOwner ? isOwnerView || !message.needsOwnerView : buyers.includes(viewer.id);
  const messageExpired = hasExpired(message);
  const isOpen = purchasedFlag || (messageExpired && expiry?.isPublic);
  return {
    id,
    isOwner,
    purchasedFlag,
    lockedMessagePrice: price,
    locked_message_price: price,
    locked_message_url: LOCKED_PREFIX,
    locked_message_refcode: message.locked_message_refcode,
    visible_message_flag: true,
    visible_message_text: message.visible_message_text,
    showCodeAdd: true,
    offer_obj: listedOffers(state, id, isOwner),
    messageExpired,
    expire_message_flag: !!expiry,
    expire_message_public_flag: !!expiry?.isPublic,
    expire_message_time_ms: expiry?.at,
    expire_message_period: expiry?.period,
    purchased_count: buyers.length,
    created_at: dayjs(message.createdAt).format('MMM D, YYYY'),
    creatorFirstName: creator?.firstName,
    creatorLastName: creator?.lastName,
    creatorUserName: creator?.userName,
    creatorProfilePic: creator?.picture,
    affiliateData: message.affiliateData,
    ...(isOpen && { ...message.content, locked_message_comment: message.locked_message_comment }),
  } satisfies LockedMessageRecord;
}
