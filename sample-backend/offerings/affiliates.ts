import type { AccountAnswers } from '../answer';
import { offeredChat, recordOf } from './chatRecords';

export const affiliateAnswers: AccountAnswers = {
  stopAutomationAffiliate({ offeringId = '' }, { state, member }) {
    const kept =
      [...state.automationGroups, ...state.webinars, ...state.courses].find(({ _id }) => _id === offeringId) ??
      state.lockedMessages.find(({ id }) => id === offeringId);
    const { affiliateData } = kept ?? recordOf(state, offeredChat(state, offeringId), member());
    const record = kept ?? (state.chatRecords[offeringId] ??= {});
    record.affiliateData = affiliateData && { ...affiliateData, isActive: false };
    return { message: { isActive: false } };
  },
};
