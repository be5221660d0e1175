import type { ReferralParams } from '@/navigation/params/links';

const NAMES = ['ref', 'sub1', 'sub2', 'sub3', 'sub4'];
const LONGEST = 100;

const isShortText = (value: unknown) => typeof value === 'string' && !!value && value.length <= LONGEST;

/** Who shared the link that opened a screen, from the screen's params. Anybody can write a link. */
export function referralOf(params: object = {}): ReferralParams {
  return Object.fromEntries(
    Object.entries(params).filter(([name, value]) => NAMES.includes(name) && isShortText(value)),
  );
}

/** The same from a link's query. */
export const referralIn = (link: string) =>
  referralOf(Object.fromEntries(new URLSearchParams(/\?([^#]*)/.exec(link)?.[1])));
