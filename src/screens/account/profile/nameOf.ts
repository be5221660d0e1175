import type { MemberProfile } from '@/api/community/feedPages';

export const nameOf = ({ first_name, last_name }: MemberProfile) =>
  [first_name, last_name].filter(Boolean).join(' ').trim();
