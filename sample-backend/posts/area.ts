import type { Area } from '../area';
import { uploadAnswers } from '../uploads';
import { postAnswers } from './actions';
import { commentAnswers } from './comments';
import { composingAnswers } from './composing';
import { feedAnswers } from './feed';
import { manyPosts, sampleFeed } from './feedSeed';
import { reportedPosts } from './reportedPosts';
import { reportAnswers } from './reports';
import { samplePosts } from './seed';
import type { StoredPost } from './store';
import { voteAnswers } from './votes';

export type PostsSlice = {
  /** Newest first. */
  posts: StoredPost[];
  feed: ReturnType<typeof sampleFeed>;
};

export const postsArea = {
  seed: () => ({ posts: [...samplePosts(), ...reportedPosts()], feed: sampleFeed() }),
  accountAnswers: [],
  communityAnswers: [
    feedAnswers,
    postAnswers,
    commentAnswers,
    composingAnswers,
    uploadAnswers,
    voteAnswers,
    reportAnswers,
  ],
  states: {
    /** Posts only: no sections above or between them. */
    plainFeed(state) {
      state.events = [];
      state.feed = { events: [], banners: [], offerings: [], testimonials: [] };
    },
    longFeed(state) {
      state.posts = manyPosts(2000);
    },
  },
} satisfies Area<PostsSlice>;
