// The native modules of a phone. The libraries' own JavaScript runs on top of them; nothing in src/ is mocked.
const { AppRegistry, AppState, Dimensions, Linking, NativeModules, Platform } = require('react-native');

const { inFront } = require('./away');
const { define, emitter } = require('./define');

jest.mock('expo-constants', () => ({ __esModule: true, default: { expoConfig: require('../../app.config').default } }));
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
// Worklets run inline, so they have no runtime to hand to native code.
jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets'),
  getUIRuntimeHolder: () => ({}),
}));
// Reanimated's own version does nothing in tests.
jest.doMock('react-native-reanimated/src/platformFunctions/scrollTo', () => ({
  scrollTo: (scrollView, x, y, animated) => scrollView()?.scrollTo({ x, y, animated }),
}));
const size = { width: 390, height: 800 };
const screen = { ...size, scale: 3, fontScale: 1 };
Dimensions.set({ window: screen, screen });
define('RNCSafeAreaContext', {
  getConstants: () => ({
    initialWindowMetrics: {
      frame: { x: 0, y: 0, ...size },
      insets: { top: 24, bottom: 24, left: 0, right: 0 },
    },
  }),
});

// Libraries warn about the mocked views.
console.warn = () => {};

const { NativeModule, SharedObject } = globalThis.expo;

/** A module whose other methods are no-ops. */
const stub = (known, base = {}) =>
  new Proxy(Object.assign(base, known), {
    get(target, key) {
      if (key in target || typeof key === 'symbol' || /^(then|toJSON|listeners|_.*|\$.*)$/.test(key))
        return target[key];
      if (/^[A-Z][a-z]/.test(key)) return (target[key] = class extends SharedObject {});
      if (key === 'getConstants') return () => target;
      return (target[key] = /Async$/.test(key) ? async () => ({}) : () => undefined);
    },
  });
/** A shared object, such as a player, whose methods are no-ops. */
const sharedObject = (known) =>
  class extends SharedObject {
    constructor() {
      super();
      return stub(known, this);
    }
    replace() {}
  };

const granted = async () => ({ granted: true, status: 'granted' });
const picture = {
  uri: 'file:///a.jpg',
  fileName: 'a.jpg',
  name: 'a.jpg',
  mimeType: 'image/jpeg',
  width: 40,
  height: 30,
};
const picked = () => inFront(async () => ({ canceled: false, assets: [picture] }));
const secrets = new Map();
const query = {
  within: () => query,
  orderBy: () => query,
  limit: () => query,
  exeForMetadata: async () => [{ id: 'a', mediaType: 'image' }],
};
const expoModules = {
  ExpoApplication: {
    applicationId: 'app',
    nativeApplicationVersion: '1',
    nativeBuildVersion: '1',
    androidId: 'phone',
    getIosIdForVendorAsync: async () => 'phone',
  },
  ExpoDevice: { brand: 'Xiaomi', deviceName: 'phone', osVersion: '15', designName: 'a', modelId: 'a' },
  ExpoUpdates: {
    isEnabled: false,
    manifest: undefined,
    manifestString: undefined,
    localAssets: {},
    commitTime: undefined,
    updateId: undefined,
    initialContext: {},
  },
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key) => secrets.get(key) ?? null,
    setValueWithKeyAsync: async (value, key) => void secrets.set(key, value),
    deleteValueWithKeyAsync: async (key) => void secrets.delete(key),
  },
  ExpoNetwork: { getNetworkStateAsync: async () => ({ isInternetReachable: true }) },
  ExpoFontLoader: { getLoadedFonts: () => ['ionicons', 'anticon', 'material', 'material-community'] },
  ExpoLocalization: { getLocales: () => [{ regionCode: 'IN', languageTag: 'en-IN' }] },
  ExpoNotificationPermissionsModule: { requestPermissionsAsync: granted, getPermissionsAsync: granted },
  ExpoPushTokenManager: { getDevicePushTokenAsync: async () => 'd0d0' },
  NotificationsServerRegistrationModule: { getRegistrationInfoAsync: async () => null },
  ExpoVideo: { VideoPlayer: sharedObject({ status: 'loading', playing: false, duration: 0, currentTime: 0 }) },
  ExpoAudio: {
    AudioPlayer: sharedObject({}),
    AudioRecorder: class extends sharedObject({ uri: 'file:///a.m4a', getStatus: () => ({ durationMillis: 2000 }) }) {
      prepareToRecordAsync() {}
    },
    getRecordingPermissionsAsync: granted,
    requestRecordingPermissionsAsync: granted,
  },
  ExponentImagePicker: {
    launchImageLibraryAsync: picked,
    launchCameraAsync: picked,
    requestCameraPermissionsAsync: granted,
  },
  ExpoDocumentPicker: { getDocumentAsync: picked },
  ExpoImageManipulator: {
    manipulate: () => stub({ renderAsync: async () => stub({ saveAsync: async () => picture }) }),
  },
  ExpoMediaLibraryNext: {
    getPermissionsAsync: granted,
    requestPermissionsAsync: granted,
    Query: class {
      constructor() {
        return query;
      }
    },
  },
  ExpoContactsNext: {
    // On iOS, a stubbed `ContactNext` would replace `Contact`.
    ContactNext: false,
    getPermissionsAsync: granted,
    requestPermissionsAsync: granted,
    Contact: class {
      static getAllDetails = async () => [
        {
          id: 'a',
          fullName: 'Asha Rao',
          givenName: 'Asha',
          familyName: 'Rao',
          phones: [{ number: '+91 98765 43210' }],
        },
      ];
    },
  },
  ExpoNotificationScheduler: { scheduleNotificationAsync: jest.fn(async (id) => id) },
  ExpoWebBrowser: {
    getCustomTabsSupportingBrowsersAsync: async () => ({
      defaultBrowserPackage: 'browser',
      browserPackages: ['browser'],
    }),
  },
  ExpoInAppUpdates: { checkForUpdate: async () => ({ updateAvailable: false }) },
};
const core = require('expo-modules-core');
const ownMocks = core.requireOptionalNativeModule;
const created = {};
core.requireNativeModule = core.requireOptionalNativeModule = (name) => {
  if (['ExpoGo', 'ExpoDevLauncher', 'ExpoObserve'].includes(name)) return null;
  if (['FileSystem', 'ExpoAsset', 'ExpoFetchModule'].includes(name)) return ownMocks(name);
  return (created[name] ??= stub({ __expo_module_name__: name, ...expoModules[name] }, new NativeModule()));
};
core.requireNativeViewManager = (name) => name;

const resolves = (known) =>
  new Proxy(known, { get: (target, key) => (key in target || key === 'then' ? target[key] : async () => null) });
define(
  'NotifeeApiModule',
  Platform.OS === 'ios'
    ? null
    : resolves({
        ...emitter,
        displayNotification: jest.fn(async () => {}),
        getConstants: () => ({ ANDROID_API_LEVEL: 35 }),
      }),
);
define('RNCWebViewModule', stub());
const gestures = stub({ installUIRuntimeBindings: () => true });
Object.defineProperty(NativeModules, 'RNGestureHandlerModule', {
  get() {
    globalThis._RNGH_MODULE_ID = 0;
    return gestures;
  },
});
define('ReactNativeBlobUtil', stub({ CacheDir: '/cache', DocumentDir: '/documents' }));
define('ShareModule', { share: async () => ({}) });
define('ActionSheetManager', stub());
define('ToastAndroid', stub());
define('KeyboardController', stub({ KEYBOARD_BORDER_RADIUS: 0 }));
for (const name of ['RNCDatePicker', 'RNCTimePicker', 'RNCMaterialDatePicker', 'RNCMaterialTimePicker'])
  define(name, stub({ open: () => new Promise(() => {}) }));

if (Platform.OS === 'ios') {
  const app = { appConfig: { name: '[DEFAULT]' }, options: { appId: 'app' } };
  define(
    'NativeRNFBTurboApp',
    stub({ NATIVE_FIREBASE_APPS: [app], FIREBASE_RAW_JSON: '{}', eventsNotifyReady() {}, eventsAddListener() {} }),
  );
  let appleToken;
  define(
    'NativeRNFBTurboMessaging',
    stub({
      setAPNSToken: async (token) => void (appleToken = token),
      getToken: async () => `firebase-token-for-${appleToken}`,
      deleteToken: async () => {},
    }),
  );
}

jest.mock('react-native-pdf', () => 'Pdf');
jest.spyOn(AppRegistry, 'registerComponent');
AppState.currentState = 'active';

// The preset's mocks of these return no promise.
for (const name of ['openSettings', 'openURL']) Linking[name].mockResolvedValue();
