import type { Comment } from '@/api/records';

import { emptyThread, threadActions as does, threadReducer } from './thread';

const comment = (reaction_id: string) => ({ reaction_id }) as Comment;
const after = (...actions: Parameters<typeof threadReducer>[1][]) => actions.reduce(threadReducer, emptyThread);
const ids = (list: Comment[] | undefined) => list?.map(({ reaction_id }) => reaction_id);

test('open replies stay with their comment when another comes before it, and follow it to its final id', () => {
  const [best, other, local, stored] = ['best', 'other', 'local', 'stored'].map(comment) as [
    Comment,
    Comment,
    Comment,
    Comment,
  ];
  const state = after(
    does.setCommentsList({ commentsList: [best, other] }),
    does.fillChildCommentList({ commentId: 'best', list: [comment('r')], id_lt: 'r', hasNext: true }),
    does.updateChildShowArray('best'),
    does.setCommentsList({ commentsList: [best, local, other] }),
    does.addToChildCommentList({ commentId: 'local', item: comment('reply') }),
    does.changeChildShowArray({ commentId: 'local', state: true }),
    does.updateLatestAddedComment({ commentId: 'local', item: stored }),
  );
  expect(ids(state.commentsList)).toEqual(['best', 'stored', 'other']);
  expect(state.childShowArray).toEqual({ best: true, stored: true });
  expect(ids(state.childCommentsList.best?.list)).toEqual(['r']);
  expect(ids(state.childCommentsList.stored?.list)).toEqual(['reply']);
});

test('two quick replies answered in reverse order both stand once, and paging goes on', () => {
  const inThread = { commentId: 'c' };
  const state = after(
    does.fillChildCommentList({ ...inThread, list: [comment('r')], id_lt: 'r', hasNext: true }),
    does.addToChildCommentList({ ...inThread, item: comment('local1') }),
    does.addToChildCommentList({ ...inThread, item: comment('local2') }),
    does.updateLatestAddedChildComment({ ...inThread, replyId: 'local2', item: comment('stored2') }),
    does.updateLatestAddedChildComment({ ...inThread, replyId: 'local1', item: comment('stored1') }),
    does.fillMoreChildCommentList({ ...inThread, list: [comment('older')], id_lt: 'older', hasNext: false }),
    does.deleteOneChildComment({ ...inThread, replyId: 'r' }),
  );
  expect(ids(state.childCommentsList.c?.list)).toEqual(['stored2', 'stored1', 'older']);
  expect(state.childCommentsList.c).toMatchObject({ id_lt: 'older', hasNext: false });
});
