import type { LockedMessageRecord } from '@/api/account/lockedMessages';
import { checkoutAt } from '@/features/selling/checkout';
import { priceToPay, rupees } from '@/features/selling/prices';
import { formatDateTime } from '@/lib/format/time';

import type { Fact } from '../../coupons/offerRules';

type Message = Partial<LockedMessageRecord>;

export const isUnlocked = ({ purchasedFlag, messageExpired, expire_message_public_flag, isOwner }: Message) =>
  !!(purchasedFlag || (messageExpired && expire_message_public_flag && !isOwner));

/** The message's web page, if it has one. */
export const linkOf = ({ locked_message_url: prefix, locked_message_refcode: code }: Message) =>
  prefix && code ? `https://${prefix}${code}` : undefined;

/** The checkout expects `code` even when it is empty. */
export const checkoutOf = (message: Message, code?: string) => checkoutAt(linkOf(message), { code });

/** An owner whose response has no content is only tracked when they came by a link. */
export function openEvent(message: Message, isByLink: boolean) {
  if (message.purchasedFlag) return 'Locked Message Open After Purchase';
  if (message.isOwner) return isByLink ? 'Locked Message Open As Message Creator' : undefined;
  if (!message.messageExpired) return 'Locked Message Open As Non Purchased';
  return message.expire_message_public_flag
    ? 'Locked Message Open Public Expired'
    : 'Locked Message Open Expired But Not Public';
}

export const shareWords = ({ visible_message_text: teaser }: Message) => ({
  title: 'Share locked message',
  message: `This is a pay to view content. ${teaser ? `Unlock to get '${teaser}'` : 'Unlock it from '}\n`,
});

export const expiryNoticeForOwner = ({ expire_message_public_flag }: Message) =>
  [
    'This message is expired. No one can purchase this message.',
    expire_message_public_flag &&
      'You have set this message to become public on expiry, so anyone with message link can view the locked content.',
    'You can extend the expiry date by editing this message.',
  ]
    .filter(Boolean)
    .join('\n\n');

export function salesFacts(message: Message): Fact[] {
  const expires = message.expire_message_flag;
  const facts: Fact[] = [
    ['Message Price', rupees(priceToPay(message.locked_message_price))],
    ['Purchased Count', String(message.purchased_count ?? 0)],
    ['Expire', expires ? formatDateTime(message.expire_message_time_ms) : 'Not set'],
  ];
  return expires ? [...facts, ['Make public on expire', message.expire_message_public_flag ? 'Yes' : 'No']] : facts;
}
