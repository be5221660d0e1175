import { useAppSelector } from '@/state/store';

/** Returns a function that maps an app text to the community's custom wording. Other nodes pass through. */
export function useWording() {
  const texts = useAppSelector(({ appDump }) => appDump.community_app_dump?.texts);
  return <T>(literal: T): T | string => {
    if (typeof literal !== 'string' && typeof literal !== 'number') return literal;
    const key = String(literal);
    const own: unknown = texts && Object.hasOwn(texts, key) ? texts[key] : undefined;
    return typeof own === 'string' && own ? own : literal;
  };
}
