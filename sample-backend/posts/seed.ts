import { cast } from '../account/cast';
import { discussions } from './discussions';
import { everyKind } from './everyKind';
import { topicPosts } from './topicPosts';

/** Older posts that some members have bookmarked. */
const BOOKMARKED = ['a12', 'a16', 'a22'];

/** The sample community's posts, newest first. */
export function samplePosts() {
  const posts = [...discussions(), ...everyKind(), ...topicPosts()];
  for (const post of posts) {
    if (BOOKMARKED.includes(post.activity_id)) post.bookmarkedBy = [cast.ishaan, cast.meera, cast.kabir, cast.leela];
  }
  return posts.sort((a, b) => b.created_at.localeCompare(a.created_at));
}
