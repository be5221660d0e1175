import { useAppSelector } from '@/state/store';

import { withRightSpelling } from './spelling';

/** Returns a function that maps an app text to the community's custom wording. Other nodes pass through. */
export function useWording() {
  const stored = useAppSelector(({ appDump }) => appDump.community_app_dump?.texts);
  const texts = typeof stored === 'object' ? withRightSpelling(stored) : undefined;
  return <T>(literal: T): T | string => {
    if (typeof literal !== 'string' && typeof literal !== 'number') return literal;
    const key = String(literal);
    const own: unknown = texts && Object.hasOwn(texts, key) ? texts[key] : undefined;
    return typeof own === 'string' && own ? own : literal;
  };
}
