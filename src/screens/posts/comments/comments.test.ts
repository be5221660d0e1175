import {
  appended,
  changed,
  confirmed,
  type Entry,
  hasMoreReplies,
  idOf,
  joined,
  likesText,
  replyCount,
  shownName,
  withBestAnswer,
  withKnownReplies,
  withNew,
  withReplySettled,
} from './entries';

const entry = (id: string, more: Partial<Entry> = {}) =>
  ({ [id.startsWith('local') ? 'localId' : 'reaction_id']: id, metadata: { text: id }, ...more }) as Entry;

const ids = (list: Entry[] = []) => list.map(idOf);
const cursor = { id_lt: 'r', hasNext: true };

test('a comment keeps its replies and cursor when others are prepended or it moves', () => {
  const replies = { list: [entry('r')], cursor, isShown: true };
  const added = withNew([entry('best', { is_answer: true }), entry('other', { replies })], [entry('local')]);
  const list = confirmed(added, 'local', entry('stored'));
  expect(ids(list)).toEqual(['best', 'stored', 'other']);
  expect(withBestAnswer(list, 'other', true)).toMatchObject([
    { reaction_id: 'other', is_answer: true, replies: { ...replies, isShown: false } },
    { reaction_id: 'best', is_answer: false },
    { reaction_id: 'stored' },
  ]);
});

test('a fresh first page keeps further pages, unless comments between the two are missing', () => {
  const list = ['c', 'b', 'a'].map((id) => entry(id));
  expect(ids(joined([entry('e'), entry('d'), entry('c')], list))).toEqual(['e', 'd', 'c', 'b', 'a']);
  expect(joined([entry('f'), entry('e')], list)).toBeUndefined();
});

test('open replies stay in a fresh page, unless it has fewer; "View more replies" reads new ones', () => {
  const replies = { list: [entry('r')], cursor, isShown: true };
  const known = [entry('c', { sub_reaction_count: { comment: 2 }, replies })];
  const fresh = [2, 3, 1].map((comment) => withKnownReplies([entry('c', { sub_reaction_count: { comment } })], known));
  expect(fresh.map(([shown]) => shown!.replies)).toEqual([replies, { ...replies, cursor: undefined }, undefined]);
});

test('two replies confirmed out of order each appear once, even if a page already included one', () => {
  const shown = appended([entry('local2'), entry('local1'), entry('r')], [entry('r'), entry('stored1')]);
  let list = [entry('c', { sub_reaction_count: { comment: 6 }, replies: { list: shown, cursor } })];
  expect(replyCount(list[0]!)).toBe(8);
  for (const n of [2, 1]) {
    const settled = withReplySettled(`local${n}`, 1, (all) => confirmed(all, `local${n}`, entry(`stored${n}`)));
    list = changed(list, 'c', settled);
  }
  const [comment] = list as [Entry];
  expect(ids(comment.replies?.list)).toEqual(['stored2', 'r', 'stored1']);
  expect([replyCount(comment), hasMoreReplies(comment)]).toEqual([8, true]);
});

test.each([
  [0, false, false, ''],
  [0, true, false, '1 like'],
  [2, true, true, '2 upvotes'],
  [1500, false, false, '1.50k likes'],
])('%i likes, own %s, question %s: "%s"', (like, is_reacted, isQuestion, text) => {
  expect(likesText(entry('c', { sub_reaction_count: { like }, own_reactions: { is_reacted } }), isQuestion)).toBe(text);
});

test('a long name is truncated only when there is a label', () => {
  const user_details = { first_name: 'Venkatanarasimha', last_name: 'Rajuvaripeta' };
  expect(shownName(entry('c', { user_details }))).toBe('Venkatanarasimha Rajuvaripeta');
  expect(shownName(entry('c', { user_details: { ...user_details, label: 'Pro' } }))).toBe(
    'Venkatanarasimha Rajuvar...',
  );
});
