import type { AffiliateLink } from '@/api/account/affiliates';
import type { AffiliateLedgerParams } from '@/navigation/params/creator';

export const ledgerParamsOf = ({
  offering_id,
  offering_type,
  channel,
  user,
}: AffiliateLink): AffiliateLedgerParams => ({
  offeringId: offering_id,
  offeringType: offering_type,
  c_n: channel?.c_n,
  c_pic: channel?.c_pic,
  c_d: channel?.c_des,
  urlToShare: channel?.url_to_share,
  f_n: user?.f_n,
  l_n: user?.l_n,
  verified: user?.verified,
  userId: channel?.c_c_id,
  c_status: channel?.c_status,
  c_type: channel?.c_type,
});

export const figuresOf = ({ click_count = 0, purchase_count = 0, total_earning = 0 }: Partial<AffiliateLink>) => ({
  clicks: [`${click_count}`, click_count > 1 ? 'Clicks' : 'Click'],
  purchases: [`${purchase_count}`, 'Affiliate purchase'],
  earnings: [`₹${total_earning}`, 'earned'],
});

export const signedReward = (reward = 0) => `${reward > 0 ? '+' : '-'} ₹${Math.abs(reward)}`;

export function shareWordsOf({ offeringType, c_n = '', c_type }: Partial<AffiliateLedgerParams>) {
  const words = (verb: string, where: string, titleEnd: string, messageEnd: string) => ({
    title: `${verb} ${c_n} ${where}${titleEnd}`,
    message: `Use the link to ${verb.toLowerCase()} the ${where}${messageEnd}`,
  });
  switch (offeringType) {
    case 'webinars':
      return words('View', 'webinar on Zove', '!', '.');
    case 'courses':
      return words('View', 'course on Zove', '!', '.');
    case 'channels':
      return words('Join', 'channel on Zove', '!', '');
    case 'groups':
      return words('Join', 'group on Zove', '!', '.');
    case 'automationgroups':
      return words('Join', `channel on ${c_type === 'whatsapp_group' ? 'WhatsApp' : 'Telegram'}`, '', '');
    default:
      return { title: '', message: '' };
  }
}
