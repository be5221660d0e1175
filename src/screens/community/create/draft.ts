import type { CategoryOption, CommunityPlan, CommunityTerms } from '@/api/community/communities';
import { COMMUNITY_TYPE } from '@/config/community';
import { toggled } from '@/lib/lists';
import { createSignal, useSignal } from '@/lib/signal';
import { navigate, openOverHome, target } from '@/navigation/rootNavigation';
import { buildSettings } from '@/platform/buildValues';
import { clearings } from '@/state/store';

/** What the wizard has collected so far. */
export type Draft = {
  community_pic?: string;
  name?: string;
  community_url_identifier?: string;
  /** Set once the community exists. */
  community_id?: string;
  created_by?: string;
  /** The field for an own title. */
  title?: string;
  /** The creator's own titles, which are listed before the backend's categories. */
  categoriesBlob?: CategoryOption[];
  categories?: string[];
  communityType?: string;
  /** Shortest first. Kept, but not sent, while the community is free. */
  communityPlans?: CommunityPlan[];
  communityJoinType?: 'anyone-with-link' | 'on-request';
  /** The five questions as last edited. */
  questionSlots?: string[];
  /** The five questions as last confirmed. */
  communityQuestions?: string[];
  toBeNotified?: boolean;
  /** Everything above is sent. */
  isReady?: boolean;
};

const draft = createSignal<Draft>({});
clearings.subscribe(() => draft.set({}));

export const useDraft = () => useSignal(draft);

export const writeDraft = (fields: Draft) => draft.set({ ...draft.get(), ...fields });

export function startWizard() {
  draft.set({});
  navigate('CommunityAddPicture');
}

/** Once the community exists, nothing may lead back to the steps that create it. */
export const openCategories = () => openOverHome(target('CommunityDescribeSelf'));

/** What precedes the identifier in a community's link. */
export const linkPrefix = buildSettings.webUrl ? buildSettings.webUrl.replace(/\/*$/, '/') : '';

export const linkOf = ({ community_url_identifier: identifier }: Pick<Draft, 'community_url_identifier'>) =>
  linkPrefix && identifier ? linkPrefix + identifier : undefined;

export function termsOf(draft: Draft): CommunityTerms {
  const isPaid = draft.communityType === COMMUNITY_TYPE.PAID;
  return {
    is_paid_community: isPaid,
    community_type: draft.communityType,
    community_id: draft.community_id,
    categories: draft.categories,
    subscription_plans: draft.communityType === COMMUNITY_TYPE.FREE ? [] : draft.communityPlans,
    access_type: draft.communityJoinType,
    questions: draft.communityQuestions,
  };
}

/** Own titles first. One that was added before the backend's list arrived hides its twin in that list. */
export const offeredCategories = ({ categoriesBlob: own = [] }: Draft, suggested: CategoryOption[]) => [
  ...own,
  ...suggested.filter(({ value }) => !own.some((title) => title.value === value)),
];

export function toggleCategory(draft: Draft, key: string): Draft {
  const selected = draft.categories ?? [];
  return { categories: toggled(selected, key) };
}

/** Adds and selects a title, or toggles the category that already has it. Returns the changed fields. */
export function addTitle(draft: Draft, offered: CategoryOption[], text: string): Draft {
  const title = text.trim();
  if (!title) return {};
  const known = offered.find(({ value }) => value === title) ?? offered.find(({ key }) => key === title);
  if (known) return toggleCategory(draft, known.key);
  return {
    categoriesBlob: [{ key: title, value: title }, ...(draft.categoriesBlob ?? [])],
    categories: [title, ...(draft.categories ?? [])],
  };
}

export const DEFAULT_QUESTIONS = [
  'What is your name?',
  'What do you do professionally?',
  'How did you hear about this community?',
  'What would you like to learn from this community?',
  'What are the topics you are interested in?',
];

/** Advice only: warnings block nothing. */
export function warningsOf(questions: string[], slot: number) {
  const question = questions[slot];
  if (!question) return [];
  return [
    ...(question.length < 5 ? ['Enter a minimum of 5 characters'] : []),
    ...(questions.indexOf(question) < slot ? ['This question already exists'] : []),
  ];
}
