import { accountApi } from '@/api';
import type { AffiliateData } from '@/api/records';
import { copyText } from '@/components/messages/copyText';
import { shareLink } from '@/platform/share';
import type { Shared } from '@/platform/types';
import { LINK_COPIED, showSnackbar } from '@/state/snackbar';

/** The fields of an offering's record that describe its web page. */
export type Linked = {
  c_url_prefix?: string;
  c_url_identifier?: string;
  urlToShare?: string;
  isAffiliateApplicableForSharing?: boolean;
  affiliateData?: AffiliateData;
};

const NO_LINK = 'Something went wrong';

export const pageOf = ({ c_url_prefix, c_url_identifier = '' }: Linked) =>
  c_url_prefix ? `https://${c_url_prefix}${c_url_identifier}` : undefined;

export type ShareWords = Omit<Shared, 'url'>;

export async function copyLink(url: string | undefined) {
  if (url) await copyText(url, LINK_COPIED);
  else showSnackbar(NO_LINK);
}

export async function shareUrl(url: string | undefined, words: ShareWords, onShared?: () => void) {
  if (!url) showSnackbar(NO_LINK);
  else if (await shareLink({ ...words, url }, onShared)) showSnackbar(LINK_COPIED);
}

/** The record with `link` as its only link, so that sharing never falls back to its checkout page. */
export const withOnlyLink = (record: Linked, link: string | undefined): Linked => ({
  ...record,
  c_url_prefix: undefined,
  urlToShare: link,
});

/** Returns the URL to share and, for an affiliate, reports the share to the backend (fire and forget). */
function handOut(record: Linked) {
  const affiliate = record.isAffiliateApplicableForSharing && record.affiliateData;
  if (affiliate) {
    accountApi.updateUserAffiliate(
      { offering_id: affiliate.offeringId, offering_type: affiliate.offeringType },
      () => {},
    );
  }
  return record.urlToShare ? `https://${record.urlToShare}` : pageOf(record);
}

export const copyOfferingLink = (record: Linked) => copyLink(handOut(record));

export const shareOfferingLink = (record: Linked, words: ShareWords) => shareUrl(handOut(record), words);

/** "earn ₹12,500". Rewards use Western digit grouping, unlike prices. */
export const rewardText = (affiliate: AffiliateData | undefined, sign = '₹') =>
  `${affiliate?.affliateText?.affiliation_reward_prefix ?? ''} ${sign}${affiliate?.affiliation_reward_value?.toLocaleString('en-US') ?? ''}`.trim();
