import { discussions } from './discussions';
import { everyKind } from './everyKind';
import { topicPosts } from './topicPosts';

/** The sample community's posts, newest first. */
export const samplePosts = () =>
  [...discussions(), ...everyKind(), ...topicPosts()].sort((a, b) => b.created_at.localeCompare(a.created_at));
