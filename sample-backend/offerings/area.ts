import type { Area } from '../area';
import { chatCheckouts } from './chatCheckout';
import { type RecordChanges, sampleRecordChanges } from './chatRecords';
import { chatOfferingAnswers } from './chats';

export type OfferingsSlice = {
  /** Overrides for the records of channels and groups. */
  chatRecords: RecordChanges;
};

export const offeringsArea = {
  seed: () => ({ chatRecords: sampleRecordChanges() }),
  accountAnswers: [chatOfferingAnswers],
  communityAnswers: [],
  needNoAnswer: ['updateUserAffiliate'],
  pages: { ...chatCheckouts },
  states: {},
} satisfies Area<OfferingsSlice>;
