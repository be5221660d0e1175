import { discussions } from './discussions';
import { everyKind } from './everyKind';

/** The sample community's posts, newest first. */
export const samplePosts = () =>
  [...discussions(), ...everyKind()].sort((a, b) => b.created_at.localeCompare(a.created_at));
