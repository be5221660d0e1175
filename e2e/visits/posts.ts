import type { State } from '../../sample-backend/state';
import type { PostsRoutes, PostsTabs } from '../../src/navigation/params/posts';
import type { Visits } from './visit';

type Kind = (state: State) => State['posts'][number];

const firstOf =
  (type: string, attachment?: string): Kind =>
  ({ posts }) =>
    posts.find((post) => post.activity_type === type && (!attachment || post.attachment_type === attachment))!;

const text = firstOf('POST', 'text');
const question = firstOf('QUESTION');
const poll = firstOf('POLL');
const quiz = firstOf('QNA');

const opening = (kind: Kind) => (state: State) => ({
  currentItem: { activity_id: kind(state).activity_id },
  fromReport: true,
});

/** The first words only: long captions are folded, and links and hashtags are separate elements. */
const captionOf = (kind: Kind) => (state: State) => kind(state).caption!.split(/\s/).slice(0, 3).join(' ');

const editing = (kind: Kind) => ({
  via: (state: State) => ({
    route: 'CommentsScreen' as const,
    params: opening(kind)(state),
    press: ['Post menu', 'Edit Post'],
  }),
  shows: captionOf(kind),
});

export const postsVisits = {
  FeedScreen: { shows: 'Ishaan Dravenholt' },
  CommentsScreen: [
    { params: opening(text), shows: captionOf(text) },
    { params: opening(question), shows: captionOf(question) },
    { params: opening(poll), shows: captionOf(poll) },
    { params: opening(quiz), shows: captionOf(quiz) },
  ],
  VideoPostFS: {
    params: (_, origin) => ({ playURL: `${origin}/media/video.mp4` }),
    shows: 'Leave full screen',
  },
  BookmarkLists: { as: 'reader', shows: 'Tax dates for the new year. Print the first, fill in the second.' },

  CommunityInteraction: { shows: 'Share a Question' },
  SharePost: { shows: 'Share a Post' },
  CommunityQuestion: { shows: 'Share a Quiz' },
  CommunityPoll: { shows: 'Share a Poll' },
  EditPost: editing(text),
  EditQuestion: { shows: 'Update Question' },
  EditPoll: { shows: 'Update Poll' },

  ReportedPosts: { as: 'moderator', shows: 'Guaranteed returns' },
  ReportedComments: { as: 'moderator', shows: 'Attachment: 1 image attached' },
} satisfies Visits<PostsRoutes>;

export const postsTabVisits = {
  Feed: [{ shows: 'Ishaan Dravenholt' }, { as: 'reader', shows: 'Ishaan Dravenholt' }],
} satisfies Visits<PostsTabs>;
