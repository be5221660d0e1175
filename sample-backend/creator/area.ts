/*
 * Gathers the creator features into one area: the slice of state they share, its starting values,
 * the answers that work on it and named variations of it. Shares start empty and are filled by the
 * afterSeed step, because they are chosen from members and offerings that other parts of the state
 * hold.
 */
import type { CollaboratorRecord } from '../../src/api/account/collaborators';
import type { GstInvoiceDetails } from '../../src/api/account/invoices';
import type { Area } from '../area';
import { seedShares, type Share, sharingAnswers } from './affiliates';
import { buyerAnswers } from './buyers';
import { coinAnswers } from './coins';
import { collaboratorAnswers, sampleCollaborators } from './collaborators';
import { dashboardAnswers, insightAnswers } from './dashboard';
import { invoiceAnswers, verifiedInvoicing } from './invoices';
import { supportAnswers } from './support';
import { type KeptTip, sampleTips, tipAnswers } from './tips';

export type CreatorSlice = {
  dashboard: { isEnabled: boolean };
  support: { page: string; isMuted: boolean };
  /** Newest first. */
  shares: Share[];
  tips: KeptTip[];
  invoicing: GstInvoiceDetails;
  collaborators: CollaboratorRecord[];
};

export const creatorArea = {
  seed: () => ({
    dashboard: { isEnabled: true },
    support: { page: '', isMuted: false },
    shares: [],
    tips: sampleTips(),
    invoicing: {},
    collaborators: sampleCollaborators(),
  }),
  afterSeed: seedShares,
  accountAnswers: [dashboardAnswers, buyerAnswers, sharingAnswers, tipAnswers, invoiceAnswers, collaboratorAnswers],
  communityAnswers: [supportAnswers, insightAnswers, coinAnswers],
  states: {
    // Each entry changes the given state in place; void discards the value of the assignment so
    // that nothing is returned.
    maintenance: ({ dashboard }) => void (dashboard.isEnabled = false),
    invoicingVerified: (state) => void (state.invoicing = verifiedInvoicing()),
  },
} satisfies Area<CreatorSlice>;
