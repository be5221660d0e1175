import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeaderAction, HeaderBar } from '@/components/headers/headerParts';
import { Loader } from '@/components/query/Loader';
import { NoContent } from '@/components/query/NoContent';
import { ErrorView } from '@/components/query/QueryView';
import { useSignal } from '@/lib/signal';
import type { PostParams } from '@/navigation/params/posts';
import { PostSpace } from '@/state/community/requests';
import { switchFeed } from '@/state/community/switchFeed';
import { store, useAppSelector } from '@/state/store';

import { ThreeDots } from '../actions/ThreeDots';
import { refreshOutdated } from '../feed/loader';
import { Discussion } from './Discussion';
import { createThread } from './thread';
import { useComment } from './useComment';

export default function CommentsScreen({ route: { params = {} } }: { route: { params?: PostParams } }) {
  const { currentItem, notifSpaceId, reloadFeedRequired } = params;
  useSpace(notifSpaceId);
  useEffect(() => {
    if (reloadFeedRequired) refreshOutdated();
  }, [reloadFeedRequired]);

  const id = currentItem?.activity_id;
  if (!id) return <Gone />;
  return (
    <PostSpace value={notifSpaceId}>
      {/* The key forces a remount when the route params change to another post. */}
      <OpenPost key={`${id}/${notifSpaceId}`} id={id} params={params} />
    </PostSpace>
  );
}

/** While the screen is focused, switches to the post's space. Waits until start-up has set the active space. */
function useSpace(space_id: string | undefined) {
  const isFocused = useIsFocused();
  const activeId = useAppSelector(({ spaces }) => spaces.activeSpace?.space_id);
  useEffect(() => {
    if (!isFocused || !space_id || !activeId || space_id === activeId) return;
    const known = store.getState().spaces.spaces?.find((space) => space.space_id === space_id);
    void switchFeed(known ?? { space_id });
  }, [isFocused, space_id, activeId]);
}

function OpenPost({ id, params }: { id: string; params: PostParams }) {
  const key = useId();
  const [thread] = useState(() => createThread(key, id, params));
  useEffect(() => thread.open(), [thread]);
  const comment = useComment(thread, id);
  const { problem } = useSignal(thread.state);
  const post = useAppSelector(({ feed }) => feed.openPosts[key]) ?? thread.given;
  const mayComment = useAppSelector(({ community }) => !!community.follower_roles?.can_comment_on_post);
  if (post?.is_deleted) return <Gone />;

  const mayWrite = mayComment && !!post?.comment_state && !post.hide_actions;

  return (
    <Page menu={post && <ThreeDots item={post} closeScreen={comment.close} />}>
      {post ? (
        <Discussion
          thread={thread}
          comment={comment}
          post={post}
          mayWrite={mayWrite}
          openKeyboard={params.openKeyboard}
        />
      ) : problem ? (
        <ErrorView message={problem.text} onRetry={() => void thread.onRefresh()} />
      ) : (
        <Loader />
      )}
    </Page>
  );
}

const Gone = () => (
  <Page>
    <View style={styles.middle}>
      <NoContent icon="trash-outline" subText="This Post is no longer available" />
    </View>
  </Page>
);

function Page({ menu, children }: { menu?: ReactNode; children: ReactNode }) {
  const navigation = useNavigation();
  return (
    <View style={styles.fill}>
      <HeaderBar style={styles.bar}>
        <HeaderAction icon="arrow-back" label="Back" onPress={() => navigation.goBack()} />
        <View style={styles.fill} />
        {menu}
      </HeaderBar>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: { height: 45 },
  middle: { flex: 1, justifyContent: 'center' },
});
