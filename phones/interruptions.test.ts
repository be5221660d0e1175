import { requireNativeModule } from 'expo';
import { Linking, Platform } from 'react-native';

import { currentSound, startPlay } from '@/components/audio/audioPlayer';
import { openByName } from '@/navigation/rootNavigation';

import { reportState } from './native/away';
import { isShown, press, until, untilShown } from './screen';
import { phoneTest, startAt } from './walk';

function lookAtControlCentre() {
  reportState('inactive');
  reportState('active');
}

const { AudioPlayer } = requireNativeModule('ExpoAudio');
let sound: InstanceType<typeof AudioPlayer>;
requireNativeModule('ExpoAudio').AudioPlayer = class extends AudioPlayer {
  constructor(source: unknown) {
    super();
    if (source) sound = Object.assign(this, { setPlaybackRate: jest.fn(), pause: jest.fn() });
  }
};

const { VideoPlayer } = requireNativeModule('ExpoVideo');
let player: InstanceType<typeof VideoPlayer>;
requireNativeModule('ExpoVideo').VideoPlayer = class extends VideoPlayer {
  constructor() {
    super();
    player = this;
    const change = (isPlaying: boolean) => () => {
      player.playing = isPlaying;
      player.emit('playingChange', { isPlaying });
    };
    Object.assign(player, { play: change(true), pause: change(false), duration: 60 });
  }
};

async function openLesson() {
  openByName('VideoPlayerScreen', { videos: [{ videoUrl: 'https://cdn.test/lesson.mp4', title: 'A price chart' }] });
  await untilShown('A price chart');
  player.status = 'readyToPlay';
  player.emit('statusChange', { status: 'readyToPlay' });
  await untilShown('Pause');
}

const untilPaused = () => until('the pause', () => !isShown('Pause'));

phoneTest('notifications are asked for once in each run: Android takes a second refusal for good', async () => {
  const module = requireNativeModule('ExpoNotificationPermissionsModule');
  const refuse = async () => ({ granted: false, canAskAgain: true });
  const ask = jest.fn(refuse);
  Object.assign(module, { requestPermissionsAsync: ask, getPermissionsAsync: refuse });
  await startAt({ navigator: 'main' });
  // iOS asks only once by itself.
  await until('the questions', () => ask.mock.calls.length === (Platform.OS === 'ios' ? 2 : 1));
});

phoneTest('sound plays on under the Control Centre, and stops when the app is left', async () => {
  await startAt({ navigator: 'main' });
  startPlay('message', 'https://cdn.test/message.m4a');
  lookAtControlCentre();
  expect(currentSound.get()?.id).toBe('message');
  reportState('background');
  expect(currentSound.get()).toBeNull();
  reportState('active');
});

phoneTest("a lesson's video plays on under the Control Centre, and pauses when the app is left", async () => {
  await startAt({ navigator: 'main' });
  await openLesson();
  lookAtControlCentre();
  await untilShown('Pause');
  reportState('background');
  reportState('active');
  await untilPaused();
});

if (Platform.OS === 'ios') {
  phoneTest('after a call, an audio lesson goes on at its speed, unless it was left', async () => {
    await startAt({ navigator: 'main', as: 'reader' });
    sound = undefined;
    openByName('Lessons', { refCode: 'stock-picking', moduleId: 'picking-ideas', lessonId: 'picking-ideas-3' });
    await until('the player', () => sound?.listenerCount('playbackStatusUpdate'));
    const tell = (status: object) =>
      sound.emit('playbackStatusUpdate', { isLoaded: true, currentTime: 5, duration: 60, ...status });
    tell({ playing: false });
    await press('Speed, 1 x');
    await press('1.5 x');
    await press('Play');
    tell({ playing: true, playbackRate: 1.5 });
    sound.setPlaybackRate.mockClear();
    tell({ playing: false, playbackRate: 1.5 });
    expect(sound.setPlaybackRate).not.toHaveBeenCalled();
    tell({ playing: true, playbackRate: 1 });
    expect(sound.setPlaybackRate).toHaveBeenCalledWith(1.5, 'high');
    expect(sound.pause).not.toHaveBeenCalled();

    openByName('NotificationCenter', undefined);
    await until('the pause', () => sound.pause.mock.calls.length);
    sound.pause.mockClear();
    tell({ playing: true, playbackRate: 1.5 });
    expect(sound.pause).toHaveBeenCalled();
  });
}

if (Platform.OS === 'android') {
  phoneTest('a video pauses when the headphones are unplugged', async () => {
    await startAt({ navigator: 'main' });
    await openLesson();
    requireNativeModule('Headphones').emit('lost');
    await untilPaused();
  });

  phoneTest("the app's own settings open if the phone lacks the maker's page", async () => {
    await startAt({ navigator: 'main' });
    openByName('NotificationSettings', undefined);
    await press('Autostart Application');
    await until('the settings', () => jest.mocked(Linking.openSettings).mock.calls.length);
  });
}
