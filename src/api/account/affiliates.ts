import type { AffiliateData } from '../records';
import { type Data, type Page, post, read } from '../row';
import type { AutomationKind } from './automationGroups';

/** An offering whose link the member has shared. */
export type AffiliateLink = {
  _id: string;
  offering_id: string;
  offering_type: 'channels' | 'groups' | 'automationgroups' | 'webinars' | 'courses' | 'lockedMessage';
  channel?: {
    /** The owner's id. */
    c_c_id: string;
    c_n: string;
    c_des?: string;
    c_pic?: string;
    c_status?: 'selling' | 'notSelling';
    c_type?: AutomationKind;
    url_to_share: string;
  };
  user?: { f_n: string; l_n: string; verified?: boolean };
  click_count?: number;
  purchase_count?: number;
  total_earning?: number;
  createdAt: string;
};

export type AffiliateLedgerEntry = {
  _id: string;
  purchased_by?: string;
  purchased_by_user_name?: string;
  /** Signed, in rupees. */
  reward?: number;
  updatedAt: string;
};

export const affiliateRows = {
  fetchAffiliateData: read<Page, Data<AffiliateLink[]>>('/api/affiliate/dashboard'),
  fetchAffiliateLedgerData: read<
    Page & Pick<AffiliateLink, 'offering_id' | 'offering_type'>,
    Data<AffiliateLedgerEntry[]>
  >('/api/affiliate/affiliate_ledger'),
  updateUserAffiliate: post<{ offering_id: string; offering_type: string }>('/api/affiliate/update_user_affiliate', {
    changes: [],
  }),
  stopAutomationAffiliate: post<
    Partial<Pick<AffiliateData, 'offeringId' | 'offeringType'>>,
    { message: { isActive: boolean } }
  >('/api/affiliate/stop_affiliate', { changes: ['products'] }),
};
