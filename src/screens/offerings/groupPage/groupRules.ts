import type { AutomationGroupRecord, AutomationSubscription } from '@/api/account/automationGroups';
import type { IconName } from '@/components/icons';
import { formatTime } from '@/lib/format/time';

import { isWhatsApp, messengerOf } from './kinds';

type Role = 'owner' | 'buyer' | 'visitor';

export type Group = { record: AutomationGroupRecord; role: Role; subscription?: AutomationSubscription };

/** A later response never takes away the owner's or the buyer's layout, or the subscription. */
export function groupOf(record: AutomationGroupRecord, subscription?: AutomationSubscription, previous?: Group): Group {
  const isOwner = record.isOwner || previous?.role === 'owner';
  const isBuyer = record.isPurchased || previous?.role === 'buyer';
  return {
    record,
    role: isOwner ? 'owner' : isBuyer ? 'buyer' : 'visitor',
    subscription: (record.isPurchased && subscription) || previous?.subscription,
  };
}

export function headerActions({ record, role }: Group): ('share' | 'mail' | 'edit')[] {
  if (record.c_status === 'Rejected') return [];
  if (role !== 'owner') return ['share'];
  if (!record.c_published_flag) return ['edit'];
  return record.c_g_s_flag || record.a_e_f ? ['share', 'mail', 'edit'] : ['share', 'edit'];
}

export function shareWords(record: AutomationGroupRecord) {
  const app = messengerOf(record).name;
  return {
    title: `Join ${record.c_n ?? ''} channel on ${app}`,
    message: `Use the link to join the channel on ${app} : \n\n`,
  };
}

export function expiryText({ channelPeriod, expires_at }: { channelPeriod: string; expires_at?: string }) {
  if (channelPeriod === 'one time') return 'No Expiry';
  const day = formatTime(expires_at, 'MMM D, YYYY');
  return day && `Expires on ${day}`;
}

type Joining = {
  icon?: IconName;
  title: string;
  notice?: { text: string; isDone: boolean };
  /** The main link comes first. */
  invites?: { instruction: string; links: (string | undefined)[] };
};

const nouns: Partial<Record<string, string>> = { telegram_group: 'group', telegram_channel: 'channel' };

const pending = (place: string) => ({
  text: `⏰ You will be added to ${place} within 2 hours of purchasing subscription`,
  isDone: false,
});

function joiningBox({ record, subscription }: Group): Pick<Joining, 'notice' | 'invites'> | undefined {
  if (record.c_g_s_flag) {
    const text = '✅ Google sheet access is given to you. Please check your email for more details.';
    return { notice: { text, isDone: true } };
  }
  if (!subscription) return undefined;
  const { olvopay_joining_flag: hasJoined, olvopay_multiple_joining_details: others } = subscription;
  if (isWhatsApp(record)) {
    const added = { text: '✅ You have been added to Whatsapp group', isDone: true };
    return { notice: hasJoined ? added : pending('Whatsapp group') };
  }
  const noun = nouns[record.c_type];
  if (!noun) return undefined;
  if (!hasJoined) return { notice: pending(`Telegram ${noun}`) };
  return {
    invites: {
      instruction: `Click on ${others ? 'each link to join respective' : 'link to join'} Telegram ${noun}`,
      links: [subscription.olvopay_joining_details, ...(others ?? [])].map((entry) => entry?.telegram_invite_link),
    },
  };
}

/** The joining instructions shown to a buyer. */
export function joiningOf(group: Group): Joining {
  const { record } = group;
  const isTelegram = !!nouns[record.c_type];
  const title = [
    isWhatsApp(record) && 'Your WhatsApp joining status',
    record.c_g_s_flag ? 'Excel Sheet Details' : isTelegram && 'Your Telegram joining details',
  ];
  return {
    icon: isWhatsApp(record) ? 'logo-whatsapp' : isTelegram ? 'navigate' : undefined,
    title: title.filter(Boolean).join(' · '),
    ...joiningBox(group),
  };
}
