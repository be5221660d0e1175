import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { ExpoConfig } from 'expo/config';

import type { Extra } from './src/platform/buildValues';

type Values = Partial<Record<string, string | null>> &
  Record<'app_name' | 'applicationId' | 'versionName' | 'versionCode', string>;

type Brand = {
  /** Compiled into the app; `native` overrides these for the same key. */
  defaults: Record<string, string>;
  native: Record<string, string | null>;
};

/** Doesn't depend on the working directory: CocoaPods reads this config from ios/. */
const exists = (file: string) => existsSync(join(__dirname, file));

// Gradle and CocoaPods ask for the packages to link without the Expo CLI, which loads this file: without the settings they
// would get another brand's (expo-modules-autolinking 58). As in the CLI, tests don't depend on the file.
if (process.env.NODE_ENV !== 'test' && exists('.env.local')) process.loadEnvFile(join(__dirname, '.env.local'));

const setting = (name: string) => process.env[name] ?? '';

function readBrand(name: string): Brand {
  const file = `./brands/${name}/brand.json`;
  const text = exists(file) ? readFileSync(join(__dirname, file), 'utf8') : '';
  try {
    return { defaults: {}, native: {}, ...JSON.parse(text || '{}') };
  } catch (error) {
    throw new Error(`${file} isn't valid JSON: ${String(error)}`);
  }
}

const brandName = setting('BRAND') || 'sample';
const folder = `./brands/${brandName}`;
const brand = readBrand(brandName);

/** Resolved the same way as in the app. */
const values = { ...brand.defaults, ...brand.native } as Values;
const { app_name, applicationId, versionName, versionCode } = values;

const OWN_KEYS = ['app_name', 'applicationId', 'community_id', 'account', 'support_mail_address'];
const PICTURES = ['icon.png', 'icon-foreground.png', 'notification-icon.png'];

function checkBrand() {
  // The sample backend knows only the sample's community, so a copy keeps its ids until it has a backend.
  const hasBackend = brandName !== 'sample' && setting('API_URL').startsWith('https:');
  const sample = hasBackend ? readBrand('sample').defaults : {};
  const missing = [
    ...[...OWN_KEYS, 'versionName'].filter((key) => !values[key]),
    ...(typeof versionCode === 'string' && /^\d+$/.test(versionCode) ? [] : ['versionCode (digits in quotes)']),
    ...PICTURES.filter((file) => !exists(`${folder}/${file}`)),
  ];
  const copied = OWN_KEYS.filter((key) => sample[key] && values[key] === sample[key]);
  if (missing.length) throw new Error(`${folder} lacks ${missing.join(', ')}. See "Brand" in docs/release.md.`);
  if (copied.length) throw new Error(`${folder}/brand.json still has the sample's ${copied.join(', ')}.`);
  if (process.argv.some((word) => /^(prebuild|run:\w+)$/.test(word)) && !setting('API_URL')) {
    throw new Error('The app needs the URL of your backend: set API_URL in .env.local.');
  }
}

checkBrand();

/** The brand's Firebase files. Android needs its own for push notifications; iOS needs both. */
const firebaseFiles = { android: `${folder}/google-services.json`, ios: `${folder}/GoogleService-Info.plist` };
const hasIosPushes = Object.values(firebaseFiles).every(exists);

const licenceCode = values.WEGLicenseCode;

/** Over-the-air updates must be signed: otherwise whoever controls the server runs code on every phone. */
function signedUpdates(url: string): Pick<ExpoConfig, 'runtimeVersion' | 'updates'> {
  const certificate = `${folder}/updates-certificate.pem`;
  if (!exists(certificate)) {
    throw new Error(
      `UPDATES_URL is set, but the signing certificate ${certificate} is missing. ` +
        'Add it (see "Script updates" in docs/release.md) or leave UPDATES_URL empty.',
    );
  }
  return {
    runtimeVersion: { policy: 'fingerprint' },
    updates: {
      url,
      // The app checks by itself after the first post, and asks before it downloads.
      checkAutomatically: 'ON_ERROR_RECOVERY',
      codeSigningCertificate: certificate,
      codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    },
  };
}

/** Plugins that only some builds have. react-native.config.js links native packages according to this list. */
function optionalPlugins() {
  const plugins: NonNullable<ExpoConfig['plugins']> = [];
  if (hasIosPushes) plugins.push('@react-native-firebase/app');
  if (licenceCode && licenceCode !== 'not_exists') plugins.push(['./plugins/withAnalytics', { licenceCode }]);
  if (setting('CRASH_REPORTS_URL')) {
    // Uploads source maps and debug symbols during release builds.
    plugins.push([
      '@sentry/react-native/expo',
      { organization: setting('SENTRY_ORG'), project: setting('SENTRY_PROJECT') },
    ]);
  }
  return plugins;
}

/** Links to this host open the app. */
const linkHost = values.deeplink_url ?? setting('LINK_HOST');
const linkHosts = [linkHost].filter(Boolean);

const config: ExpoConfig = {
  name: app_name,
  slug: brandName,
  version: versionName,
  icon: `${folder}/icon.png`,
  // Full-screen video needs landscape; the app locks everything else to portrait at runtime.
  orientation: 'default',
  ios: {
    bundleIdentifier: applicationId,
    buildNumber: versionCode,
    supportsTablet: true,
    requireFullScreen: true,
    ...(hasIosPushes && { googleServicesFile: firebaseFiles.ios }),
    // The app encrypts only by https and the system's own means.
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      NSCameraUsageDescription: 'For pictures, and for meetings with video.',
      NSMicrophoneUsageDescription: 'For voice messages and meetings.',
      // The payment checkout offers only the UPI apps listed here.
      LSApplicationQueriesSchemes: ['tez', 'phonepe', 'paytmmp'],
      // Needed to check the App Store for updates.
      ...(values.app_store_id && { AppStoreID: values.app_store_id }),
      ...(values.app_store_country && { AppStoreCountry: values.app_store_country }),
      // Keeps Firebase from intercepting the pushes that expo-notifications handles.
      ...(hasIosPushes && { FirebaseAppDelegateProxyEnabled: false }),
    },
    associatedDomains: linkHosts.map((host) => `applinks:${host}`),
  },
  android: {
    package: applicationId,
    versionCode: Number(versionCode),
    ...(exists(firebaseFiles.android) && { googleServicesFile: firebaseFiles.android }),
    adaptiveIcon: {
      foregroundImage: `${folder}/icon-foreground.png`,
      backgroundColor: values.primary_color ?? '#6a1b9a',
    },
    permissions: ['CAMERA', 'RECORD_AUDIO', 'MODIFY_AUDIO_SETTINGS'],
    // Libraries and the project template declare these, but the app doesn't use them.
    blockedPermissions: [
      'android.permission.WRITE_CONTACTS',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.SCHEDULE_EXACT_ALARM',
      'android.permission.READ_PHONE_STATE',
    ],
    intentFilters: linkHosts.map((host) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: [{ scheme: 'https', host }],
    })),
  },
  ...(setting('UPDATES_URL') && signedUpdates(setting('UPDATES_URL'))),
  web: { bundler: 'metro', output: 'single', favicon: `${folder}/icon.png` },
  plugins: [
    [
      'expo-build-properties',
      {
        // Minifying drops what only reflection uses, and no phone has shown yet what the app would miss.
        android: { enableMinifyInReleaseBuilds: false },
        // Firebase comes as Swift packages, which need dynamic frameworks.
        ...(hasIosPushes && { ios: { useFrameworks: 'dynamic' } }),
      },
    ],
    'expo-asset',
    // Audio lessons keep playing in the background.
    ['expo-audio', { enableBackgroundPlayback: true }],
    [
      'expo-contacts',
      {
        contactsPermission:
          'This app would like to view your contacts. It sends their names and phone numbers to its server, to find ' +
          'those who already have an account.',
      },
    ],
    ['expo-image-picker', { photosPermission: 'For the pictures and videos that you share.' }],
    [
      'expo-media-library',
      {
        photosPermission: 'For the pictures and videos that you share.',
        savePhotosPermission: 'To keep the photos that you take for a post.',
        granularPermissions: ['photo', 'video'],
        preventAutomaticLimitedAccessAlert: true,
      },
    ],
    ['expo-secure-store', { faceIDPermission: false }],
    // Chat messages arrive as data-only pushes, which iOS delivers only with background notifications enabled.
    [
      'expo-notifications',
      {
        icon: `${folder}/notification-icon.png`,
        defaultChannel: 'critical',
        enableBackgroundRemoteNotifications: true,
      },
    ],
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
    './plugins/withGradleFixes',
    './plugins/withUprightStart',
    './plugins/withActivities',
    './plugins/withPrivatePresses',
    './plugins/withSafeSplash',
    './plugins/withHttpClient',
    './plugins/withSigning',
    ['./plugins/withMeetingHost', { host: setting('MEETING_HOST').toLowerCase().replace(/:\d+$/, '') }],
    ['expo-splash-screen', { image: `${folder}/icon.png`, imageWidth: 120, backgroundColor: '#ffffff' }],
    ...optionalPlugins(),
  ],
  experiments: { reactCompiler: true },
  extra: {
    // The app doesn't use Expo Router. Without this, Expo's CLI announces src/app as that router's root.
    router: { root: 'src/app' },
    native: brand.native,
    defaults: brand.defaults,
    settings: {
      apiUrl: setting('API_URL'),
      gatewayUrl: setting('GATEWAY_URL'),
      logsUrl: setting('LOGS_URL'),
      chatKey: setting('CHAT_KEY'),
      chatUrl: setting('CHAT_URL'),
      localChat: setting('LOCAL_CHAT'),
      linkHost,
      webUrl: setting('WEB_URL'),
      sampleImageUrl: setting('SAMPLE_IMAGE_URL'),
      playbackAlertUrl: setting('PLAYBACK_ALERT_URL'),
      playbackAlertMembers: setting('PLAYBACK_ALERT_MEMBERS'),
      developerTools: setting('DEVELOPER_TOOLS'),
      crashReportsUrl: setting('CRASH_REPORTS_URL'),
      meetingHost: setting('MEETING_HOST'),
      offeringHost: setting('OFFERING_HOST'),
      paymentHost: setting('PAYMENT_HOST'),
      communityPagesUrl: setting('COMMUNITY_PAGES_URL'),
      eventHost: setting('EVENT_HOST'),
      trustedDomains: setting('TRUSTED_DOMAINS'),
      coachingHost: setting('COACHING_HOST'),
      coachingLoginSegment: setting('COACHING_LOGIN_SEGMENT'),
      moneyPageUrl: setting('MONEY_PAGE_URL'),
      defaultBadgeEarnedImageUrl: setting('DEFAULT_BADGE_EARNED_IMAGE_URL'),
      defaultBadgePendingImageUrl: setting('DEFAULT_BADGE_PENDING_IMAGE_URL'),
      courseJourneyBadgeImageUrl: setting('COURSE_JOURNEY_BADGE_IMAGE_URL'),
      completionBackdropImageUrl: setting('COMPLETION_BACKDROP_IMAGE_URL'),
      certificateCardImageUrl: setting('CERTIFICATE_CARD_IMAGE_URL'),
      certificateCelebrationImageUrl: setting('CERTIFICATE_CELEBRATION_IMAGE_URL'),
      cohortPictureUrls: setting('COHORT_PICTURE_URLS'),
      courseLoaderQuotes: setting('COURSE_LOADER_QUOTES'),
      ziredaCommunityId: setting('ZIREDA_COMMUNITY_ID'),
      premiumBadgeCommunityId: setting('PREMIUM_BADGE_COMMUNITY_ID'),
      notificationAckCommunityId: setting('NOTIFICATION_ACK_COMMUNITY_ID'),
      defaultProfilePictureUrl: setting('DEFAULT_PROFILE_PICTURE_URL'),
      senderPictureUrl: setting('SENDER_PICTURE_URL'),
      creatorOnlyPollChannelId: setting('CREATOR_ONLY_POLL_CHANNEL_ID'),
      interestChatBackgroundUrl: setting('INTEREST_CHAT_BACKGROUND_URL'),
      freeProductPictureUrl: setting('FREE_PRODUCT_PICTURE_URL'),
      appDownloadPictureUrl: setting('APP_DOWNLOAD_PICTURE_URL'),
      giftCardsClientId: setting('GIFT_CARDS_CLIENT_ID'),
      giftCardsClientSecret: setting('GIFT_CARDS_CLIENT_SECRET'),
      placesUrl: setting('PLACES_URL'),
      placesKey: setting('PLACES_KEY'),
      cvPreviewImageUrl: setting('CV_PREVIEW_IMAGE_URL'),
      exampleProfileUserId: setting('EXAMPLE_PROFILE_USER_ID'),
      instagramUrl: setting('INSTAGRAM_URL'),
      twitterUrl: setting('TWITTER_URL'),
      facebookUrl: setting('FACEBOOK_URL'),
      inviteLink: setting('INVITE_LINK'),
      xpMilestonesCommunityId: setting('XP_MILESTONES_COMMUNITY_ID'),
      supportChatAppId: setting('SUPPORT_CHAT_APP_ID'),
      supportChatAppKey: setting('SUPPORT_CHAT_APP_KEY'),
      supportChatDomain: setting('SUPPORT_CHAT_DOMAIN'),
    } satisfies Extra['settings'],
  },
};

export default config;
