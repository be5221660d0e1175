import { requireNativeModule } from 'expo';
import { Dimensions, PixelRatio, Platform, StyleSheet } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';

import { press, swipeUntil, until, visible } from './screen';
import { phoneTest, startAt } from './walk';

const imagesOf = (name: string) =>
  visible().filter(({ type, props }) => type === 'ExpoImage' && props.source?.[0]?.uri.includes(name));

const loads = (name: string, width = 40, height = 30) =>
  imagesOf(name).forEach(({ props }) => props.onLoad({ nativeEvent: { source: { width, height } } }));

const fails = (name: string, error: string) =>
  imagesOf(name).forEach(({ props }) => props.onError({ nativeEvent: { error } }));

const NOT_FOUND = Platform.select({
  android: 'There was 1 root cause:\ncom.bumptech.glide.load.HttpException(Not Found, status code: 404)',
  default: 'Download marked as failed because of invalid response status code 404',
});

const [PICTURE, FACE, GONE] = ['picture-2.jpg', 'portrait-ishaan', 'portrait-tara'];

phoneTest('pictures and faces that failed offline load once the line is back, and gone ones stay away', async () => {
  await startAt({ navigator: 'main', as: 'reader' });
  const network = requireNativeModule('ExpoNetwork');
  network.emit('onNetworkStateChanged', { isInternetReachable: false });
  for (const name of [PICTURE, FACE]) fails(name, 'The Internet connection appears to be offline.');
  fails(GONE, NOT_FOUND);
  const isAway = (name: string) => !imagesOf(name).length;
  await until('what stands for them', () => [PICTURE, FACE, GONE].every(isAway));

  network.emit('onNetworkStateChanged', { isInternetReachable: true });
  await until('another attempt', () => ![PICTURE, FACE].some(isAway));
  expect(isAway(GONE)).toBe(true);
  const isHidden = (name: string) => StyleSheet.flatten(imagesOf(name)[0]!.props.style).opacity === 0;
  expect([PICTURE, FACE].every(isHidden)).toBe(true);
  for (const name of [PICTURE, FACE]) loads(name);
  await until('them', () => ![PICTURE, FACE].some(isHidden));
});

phoneTest('a zoomed picture gets a view for all pixels of its file', async () => {
  const taps = jest.spyOn(Gesture, 'Tap');
  await startAt({ navigator: 'main', as: 'reader' });
  const copies = () => imagesOf('picture-3').length;
  await until('the feed', () => visible().length);
  await swipeUntil('the pictures', copies);
  const inFeed = copies();
  await press('Picture 1 of 3');
  await until('the viewer', () => copies() > inFeed);
  loads('picture-3', 4096, 3072);
  taps.mock.results.at(-1)!.value.handlers.onEnd({ x: 100, y: 100 });
  await until('the sharp copy', () => copies() > inFeed + 1);
  const { width, transform } = StyleSheet.flatten(imagesOf('picture-3').at(-1)!.props.style);
  const share = parseFloat(width) / 100;
  expect(share * Dimensions.get('window').width * PixelRatio.get()).toBeCloseTo(4096);
  expect(share * transform[0].scale).toBeCloseTo(1);
});
