import { buildSettings } from '@/platform/buildValues';
import { device } from '@/platform/device';

export const appConfig = {
  /** Empty in a browser that loads the app from the backend itself. */
  baseURL: buildSettings.apiUrl,
  apiGatewaybaseUrl: buildSettings.gatewayUrl,
  logsBaseUrl: buildSettings.logsUrl,
  appVersion: device.appVersion,
  /** Prices in rupees. */
  OFFERING: { MIN_PRICE: 1, MAX_PRICE: 450000, WEBINAR_MIN_PRICE: 1 },
  /** Offering kinds as the offers service names them. */
  OFFERING_SERVICE_TYPE: {
    COURSE: 'ZoveCourseOffer',
    WEBINAR: 'ZoveWebinarOffer',
    LOCKED_MESSAGE: 'LockedMessageOffer',
    AUTOMATION_GROUP: 'ZovePayAutomationOffer',
    PACKAGE: 'Package',
    CHANNEL: 'ZoveChannelOffer',
    GROUP: 'ZoveGroupOffer',
    ONEVONE: 'onevonesync',
    SHIPPACKAGE: 'ShipPackage',
  },
} as const;

export const WHITE_LABEL = true;

/** Developer pages are available in development builds and in test builds that enable them. */
export const hasDeveloperTools = __DEV__ || buildSettings.developerTools === 'true';

export const SampleImage = buildSettings.sampleImageUrl;
export const searchDebounceTime = 800;

/** Offering kinds as creation requests, offers and affiliates name them. */
export const offeringTypes = {
  FEED: 'Feed',
  COURSE: 'Course',
  WEBINAR: 'Webinar',
  ZOVE_CHANNEL_CHAT: 'ZoveChannelChat',
  ZOVE_GROUP_CHAT: 'ZoveGroupChat',
  TELEGRAM_CHANNEL: 'telegram_channel',
  TELEGRAM_GROUP: 'telegram_group',
  WHATSAPP_GROUP: 'whatsapp_group',
} as const;

export const ENUMS = { fullPayment: 'FULL_PAYMENT', instalment: 'INSTALLMENT' } as const;

export const getBaseUrl = async () => appConfig.baseURL;

/** The API key of the hosted chat service. */
export const getStreamToken = async () => buildSettings.chatKey;
