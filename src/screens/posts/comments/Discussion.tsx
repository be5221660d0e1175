import type { LegendListRef } from '@legendapp/list/react-native';
import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInputInstance, View } from 'react-native';

import type { Activity } from '@/api/records';
import { LongList } from '@/components/lists/LongList';
import { scrollToTop, useRowInView } from '@/components/lists/scrolling';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { ActionSheet, type SheetAction } from '@/components/overlays/ActionSheet';
import { Loader } from '@/components/query/Loader';
import { palette } from '@/config/palette';
import { useSignal } from '@/lib/signal';

import { ActivityFooter } from '../actions/ActivityFooter';
import { RenderPost } from '../cards/RenderPost';
import { actionsOn } from './commentActions';
import { CommentInputBar } from './CommentInputBar';
import { type Entry, idOf, type Target } from './entries';
import { SingleComment } from './SingleComment';
import type { Thread } from './thread';
import type { CommentForm } from './useComment';

const NONE: Entry[] = [];

type Props = { thread: Thread; comment: CommentForm; post: Activity; mayWrite: boolean; openKeyboard?: boolean };

/** The post and its comments in one list, above the footer and the input bar. */
export function Discussion({ thread, comment, post, mayWrite, openKeyboard }: Props) {
  const { commentsList, commentCursor, isLoading, loadingMore = false, problem } = useSignal(thread.state);
  const { actions } = comment;
  const showsComments = post.comment_state;
  const list = useRef<LegendListRef>(null);
  const keepsAnswered = useRowInView(list, comment.draft.replyTo?.id);
  const field = useRef<TextInputInstance>(null);
  const [menu, setMenu] = useState<{ actions: SheetAction[]; turn: number }>();
  if (!useIsFocused() && menu) setMenu(undefined);

  const focus = () => field.current?.focus();

  function menuOf(target: Target) {
    function edit() {
      actions.edit(target);
      focus();
    }
    const rows = actionsOn(thread, actions, target, mayWrite ? edit : undefined);
    if (!rows.length) return undefined;
    return () => {
      Keyboard.dismiss();
      setMenu((former) => ({ actions: rows, turn: (former?.turn ?? 0) + 1 }));
    };
  }

  function onReplyPress(item: Entry) {
    actions.replyTo(item);
    focus();
  }

  function onSend() {
    const { edited, replyTo } = comment.draft;
    if (comment.send() && !edited && !replyTo && list.current) void scrollToTop(list.current);
  }

  return (
    <>
      <LongList
        ref={list}
        {...keepsAnswered}
        query={{
          data: showsComments ? commentsList : NONE,
          error: showsComments ? problem?.text : undefined,
          isFetching: isLoading || loadingMore,
          refetch: thread.onRefresh,
          hasNextPage: showsComments && commentCursor?.hasNext,
          isFetchingNextPage: loadingMore,
          isFetchNextPageError: problem?.of === 'more',
          fetchNextPage: thread.fetchMoreComments,
        }}
        keyExtractor={idOf}
        renderItem={({ item }) => (
          <SingleComment
            thread={thread}
            item={item}
            menuOf={menuOf}
            onReplyPress={mayWrite ? onReplyPress : undefined}
          />
        )}
        extraData={mayWrite}
        estimatedItemSize={140}
        loading={<Loader />}
        empty={{ subText: showsComments ? 'There are no comments yet.' : 'Comments are turned off.' }}
        onEndReachedThreshold={1}
        keyboardShouldPersistTaps="handled"
        // As in a chat.
        keyboardDismissMode="interactive"
        ListHeaderComponent={
          <View style={styles.post}>
            <RenderPost item={post} fromComment />
          </View>
        }
      />
      <BelowSnackbar style={!post.hide_actions && styles.foot}>
        <ActivityFooter item={post} onComment={focus} />
        {mayWrite && (
          <CommentInputBar
            field={field}
            comment={comment}
            isLoading={isLoading && !commentsList}
            openKeyboard={openKeyboard}
            onSend={onSend}
          />
        )}
      </BelowSnackbar>
      {menu && <ActionSheet key={menu.turn} actions={menu.actions} />}
    </>
  );
}

const styles = StyleSheet.create({
  post: { marginBottom: 16, borderBottomWidth: 1, borderColor: palette.seperator },
  foot: { borderTopWidth: 1, borderColor: palette.seperator },
});
