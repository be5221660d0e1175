import { useIsFocused } from '@react-navigation/native';
import { lazy, Suspense, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { reportChange, REQUEST_FAILED } from '@/api';
import { cleanRecorder } from '@/components/audio/audioPlayer';
import { Button } from '@/components/buttons/Button';
import { Loader } from '@/components/query/Loader';
import { ErrorView } from '@/components/query/QueryView';
import { useRequest } from '@/components/query/useRequest';
import { buildConfig } from '@/config/build';
import { Blocked } from '@/features/home/Blocked';
import { Header } from '@/features/home/Header';
import { startUp } from '@/state/auth/startUp';
import { writeToSupport } from '@/state/chat/writeToSupport';
import { onReturn } from '@/state/queries';
import { setFilterTag, setOpenFilterSheet } from '@/state/slices/feed';
import { showSnackbar } from '@/state/snackbar';
import { store, useAppSelector } from '@/state/store';

import { PlusBtmSheet } from '../compose/PlusBtmSheet';
import { FeedList } from './FeedList';
import { openFeed } from './loader';
import { useFreshPosts } from './useFreshPosts';

const AppUpdateNudge = lazy(() => import('./AppUpdateNudge'));
const AddTagsBtmSheet = lazy(() => import('@/features/home/AddTagsBtmSheet'));

function TagFilter() {
  const filterTag = useAppSelector(({ feed }) => feed.filterTag);
  const isAskedFor = useAppSelector(({ feed }) => feed.openFilterTag);
  const isOpen = useIsFocused() && isAskedFor;
  const [wasOpened, setWasOpened] = useState(false);
  if (isOpen && !wasOpened) setWasOpened(true);
  return (
    <Suspense>
      {wasOpened && (
        <AddTagsBtmSheet
          fromFeed
          visible={isOpen}
          tags={filterTag}
          setTags={(tag) => store.dispatch(setFilterTag(tag))}
          onDismiss={() => store.dispatch(setOpenFilterSheet(false))}
        />
      )}
    </Suspense>
  );
}

/** Follows the posts too: a member can be let in at any time, or buy the package of the feed. */
function NotAMember() {
  useFreshPosts(true);
  useEffect(() => onReturn(() => reportChange(['rights'])), []);
  const isOfOneFeed = useAppSelector(
    ({ spaces, communityMetadata }) => spaces.showSpacesToUser && communityMetadata.has_spaces,
  );
  const reason = isOfOneFeed ? 'You are not part of this feed.' : 'You have been blocked/removed from this community.';
  return (
    <Blocked icon="lock-closed-outline" title="Oops!" text={`${reason} Please contact admin/creator for any queries.`}>
      {buildConfig.supportMailAddress ? (
        <Button label="Contact Support" onPress={() => void writeToSupport('I am Blocked')} />
      ) : null}
    </Blocked>
  );
}

/** The feed can't be requested if the settings came without the member's id. */
function UnknownMember() {
  const [isLoading, run] = useRequest(showSnackbar);
  return isLoading ? (
    <Loader />
  ) : (
    <ErrorView message={REQUEST_FAILED} onRetry={() => void run(() => startUp(() => {}))} />
  );
}

/** The posts of the active space. Used both as the home tab and as its own route. */
export function FeedScreen() {
  const name = useAppSelector(({ spaces }) => spaces.activeSpace?.name);
  const { has_spaces, sidePanel, isBlocked, optionalUpdate, userId } = useAppSelector(
    ({ communityMetadata }) => communityMetadata,
  );
  const isUserBlocked = useAppSelector(({ optimizeSlice }) => optimizeSlice.isUserBlocked);
  useEffect(() => openFeed(), []);
  useEffect(() => cleanRecorder, []);

  if (isBlocked || isUserBlocked) return <NotAMember />;
  return (
    <View style={styles.fill}>
      <Header share filter headerDesc={{ name }} showMenuButton={!has_spaces && !!sidePanel?.length} />
      <View style={styles.fill}>
        {userId ? <FeedList /> : <UnknownMember />}
        <PlusBtmSheet />
      </View>
      <Suspense>{optionalUpdate && <AppUpdateNudge />}</Suspense>
      <TagFilter />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
