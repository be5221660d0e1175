import type { CategoryOption, CommunityTerms } from '@/api/community/communities';
import { COMMUNITY_TYPE } from '@/config/community';
import { toggled } from '@/lib/lists';
import { navigate, navigationRef } from '@/navigation/rootNavigation';
import { buildSettings } from '@/platform/buildValues';
import { type CommunityState, resetCommunity, setSingleComunity } from '@/state/slices/community';
import { store, useAppSelector } from '@/state/store';

/** The wizard starts from an empty draft, so any field can be missing. */
export const useDraft = () => useAppSelector(({ community }) => community);

/** Merges into the current draft, not the rendered one, so a late response can't undo newer edits. */
export const writeDraft = (fields: CommunityState) =>
  void store.dispatch(setSingleComunity({ ...store.getState().community, ...fields }));

/** One of them is in the stack while the wizard is open: the first until the community is created, then the other. */
const BASES = ['CommunityAddPicture', 'CommunityDescribeSelf'];

/** Opens the wizard with an empty draft. When it is left, the open community's record comes back. */
export function startWizard() {
  const { community } = store.getState();
  store.dispatch(resetCommunity());
  writeDraft({ former: community.former ?? community });
  navigate('CommunityAddPicture');
  const stop = navigationRef.addListener('state', () => {
    if (navigationRef.getRootState()?.routes.some(({ name }) => BASES.includes(name))) return;
    stop();
    const { former } = store.getState().community;
    if (former?.community_id) store.dispatch(setSingleComunity(former));
  });
}

/** What precedes the identifier in a community's link. */
export const linkPrefix = buildSettings.webUrl ? buildSettings.webUrl.replace(/\/*$/, '/') : '';

export const linkOf = ({ community_url_identifier: identifier }: CommunityState) =>
  linkPrefix && identifier ? linkPrefix + identifier : undefined;

export function termsOf(draft: CommunityState): CommunityTerms {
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
export const offeredCategories = ({ categoriesBlob: own = [] }: CommunityState, suggested: CategoryOption[]) => [
  ...own,
  ...suggested.filter(({ value }) => !own.some((title) => title.value === value)),
];

export function toggleCategory(draft: CommunityState, key: string): CommunityState {
  const selected = draft.categories ?? [];
  return { categories: toggled(selected, key) };
}

/** Adds and selects a title, or toggles the category that already has it. Returns the changed fields. */
export function addTitle(draft: CommunityState, offered: CategoryOption[], text: string): CommunityState {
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
