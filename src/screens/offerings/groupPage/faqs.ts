import type { Faq } from '@/api/records';
import { stageOf } from '@/features/selling/status';

import type { Group } from './groupRules';
import { isWhatsApp } from './kinds';

type Entry = { que: string; ans?: string; ans_whatsapp?: string; ans_telegram?: string };

const reachingTheTeam = {
  que: 'How do I reach the team?',
  ans: 'Tap "Contact Team Zove" on this page to open a chat with us.',
};

const faqsOwnerNotPublished: Entry[] = [
  {
    que: 'Why is my group waiting to be published?',
    ans: 'The team checks every new group and sets it up on WhatsApp or Telegram before it goes on sale.',
  },
  {
    que: 'Can I still change it?',
    ans: 'Yes. Tap the edit icon at the top to change its name, description, plans or questions.',
  },
  { que: 'When do I get my payment link?', ans: 'It appears on this page once the group is published.' },
  reachingTheTeam,
];

const faqsOwnerRejected: Entry[] = [
  { que: 'What does "Rejected" mean?', ans: "The team didn't approve this group, so members can't buy it." },
  { que: 'Can I edit this group?', ans: "A rejected group can't be edited, but you can request a new one." },
  reachingTheTeam,
];

const faqsOwnerPublished: Entry[] = [
  {
    que: 'How do members buy my group?',
    ans: 'Share your payment link. Members choose a plan, pay in their browser and find how to join on this page.',
  },
  { que: 'How do I give a discount?', ans: 'Create a coupon in the offer dashboard and share its code.' },
  { que: 'Where do I see who has subscribed?', ans: 'The member dashboard lists active and expired subscriptions.' },
  {
    que: 'Can I pause sales?',
    ans: 'Yes. "STOP SELLING" takes the plans off sale, and "START SELLING" brings them back.',
  },
];

const faqsUser: Entry[] = [
  {
    que: 'How do I pay?',
    ans: 'Tap "BUY NOW" on a plan. The payment page opens in your browser; come back to the app when you are done.',
  },
  {
    que: 'How do I use a coupon?',
    ans: 'Tap "Have a coupon code?" and enter the code. The plans then show the price that you will pay.',
  },
  { que: 'How do I join after paying?', ans: 'This page shows your joining details once the payment has arrived.' },
];

const faqsUserPurchased: Entry[] = [
  {
    que: 'How do I join?',
    ans_whatsapp: 'The team adds you to the WhatsApp group. Your joining status is at the top of this page.',
    ans_telegram: 'Follow the joining details at the top of this page. An invite link opens in Telegram.',
  },
  {
    que: 'How do I extend my subscription?',
    ans: 'If your plan has an end date, choose a plan under "Extend your subscription" and pay in your browser.',
  },
  { que: 'Can I use a coupon when I extend?', ans: 'Yes. Tap "Have a coupon code?" before you choose a plan.' },
  reachingTheTeam,
];

function fixedFaqs({ record, role }: Group) {
  const stage = stageOf(record);
  if (role !== 'owner') return stage === 'selling' ? (role === 'buyer' ? faqsUserPurchased : faqsUser) : undefined;
  if (stage === 'waiting') return faqsOwnerNotPublished;
  if (stage === 'rejected') return faqsOwnerRejected;
  return record.c_published_flag ? faqsOwnerPublished : undefined;
}

/** The owner's own questions, then the fixed ones for this viewer. Empty where there are no fixed ones. */
export function faqsOf(group: Group): Faq[] {
  const fixed = fixedFaqs(group);
  const entries: Entry[] = fixed ? [...(group.record.faqs ?? []), ...fixed] : [];
  return entries.map(({ que = '', ans, ans_whatsapp, ans_telegram }) => ({
    que,
    ans: ans || ((isWhatsApp(group.record) ? ans_whatsapp : ans_telegram) ?? ''),
  }));
}
