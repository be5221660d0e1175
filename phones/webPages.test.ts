import { Linking } from 'react-native';

import { openByName } from '@/navigation/rootNavigation';
import { isIoS } from '@/platform/os';

import { isShown, until, untilShown, visible } from './screen';
import { phoneTest, startAt } from './walk';

const page = () => visible().findLast(({ type }) => type === 'RNCWebView')!;
const closesBySwipe = () => visible().findLast(({ type }) => type === 'RNSScreen')!.props.gestureEnabled;

phoneTest('a web page rolls on, shows videos in full screen, and takes the swipe back while it can', async () => {
  await startAt({ navigator: 'main', as: 'reader' });
  openByName('CustomWebView', { uri: 'https://shop.test/', auth: true, sells: false });
  await until('the page', page);
  expect(page().props).toMatchObject({ allowsFullscreenVideo: true, decelerationRate: 0.998 });
  if (!isIoS) return;

  expect(closesBySwipe()).toBe(true);
  page().props.onLoadingFinish({ nativeEvent: { url: 'https://shop.test/cart', canGoBack: true } });
  await until('the next page', () => !closesBySwipe());
  expect(page().props.allowsBackForwardNavigationGestures).toBe(true);
  page().props.onLoadingError({ nativeEvent: {}, persist() {}, isDefaultPrevented: () => false });
  await until('the error', closesBySwipe);
});

phoneTest('a lesson in the web player goes on after the system has ended its page, or stays paused', async () => {
  await startAt({ navigator: 'main', as: 'reader' });
  const lesson = { videoUrl: 'https://videos.test/a.mp4', lessonId: 'a', duration: 60, play_on_web_player: true };
  openByName('VideoPlayerScreen', { videos: [lesson], courseID: 'course', isCourseLessons: true });
  await until('the player', page);
  const post = (event: string) =>
    page().props.onMessage({ nativeEvent: { data: `video_${event}_event--separator--42.5` } });
  const end = () => page().props[isIoS ? 'onContentProcessDidTerminate' : 'onRenderProcessGone']({ nativeEvent: {} });
  post('timeprogress');
  end();
  await until('the page at its position', () => page().props.newSource.html.includes('var start = 42.5;'));
  expect(page().props.newSource.html).toContain('autoplay');
  post('pause');
  end();
  await until('the paused page', () => !page().props.newSource.html.includes('autoplay'));
});

phoneTest('a page opens payment apps, and says if one is missing', async () => {
  await startAt({ navigator: 'main', as: 'reader' });
  openByName('CustomWebView', { uri: 'https://community.example/pick-package/gold', sells: false });
  await until('the page', page);
  const goTo = (url: string) => page().props.onShouldStartLoadWithRequest({ nativeEvent: { url, lockIdentifier: 1 } });

  const openURL = jest.mocked(Linking.openURL);
  for (const targetUrl of ['', 'about:blank']) page().props.onOpenWindow({ nativeEvent: { targetUrl } });
  goTo('intent://pay?am=1#Intent;scheme=tez;package=net.one.app;end');
  await until('the payment app', () => openURL.mock.lastCall?.[0] === 'tez://pay?am=1');
  expect(isShown("This page can't be opened.")).toBe(false);
  openURL.mockRejectedValueOnce(new Error('No Activity found'));
  goTo('phonepe://pay?am=1');
  await untilShown("The app for this isn't installed.");
  goTo('unknown://pay');
  await untilShown("This page can't be opened.");
  expect(openURL).toHaveBeenCalledTimes(2);
});
