import Constants from 'expo-constants';

type Values = Record<string, string | null | undefined>;

export type Extra = {
  native: Values;
  defaults: Values;
  /** URLs and keys from the build's environment variables; empty if unset. */
  settings: Record<
    | 'apiUrl'
    | 'gatewayUrl'
    | 'logsUrl'
    | 'chatKey'
    | 'chatUrl'
    | 'localChat'
    | 'linkHost'
    | 'webUrl'
    | 'sampleImageUrl'
    | 'playbackAlertUrl'
    | 'playbackAlertMembers'
    | 'developerTools'
    | 'crashReportsUrl'
    | 'meetingHost'
    | 'offeringHost'
    | 'paymentHost'
    | 'communityPagesUrl'
    | 'eventHost'
    | 'trustedDomains'
    | 'coachingHost'
    | 'coachingLoginSegment'
    | 'moneyPageUrl'
    | 'defaultBadgeEarnedImageUrl'
    | 'defaultBadgePendingImageUrl'
    | 'courseJourneyBadgeImageUrl'
    | 'completionBackdropImageUrl'
    | 'certificateCardImageUrl'
    | 'certificateCelebrationImageUrl'
    | 'cohortPictureUrls'
    | 'courseLoaderQuotes'
    | 'ziredaCommunityId'
    | 'premiumBadgeCommunityId'
    | 'notificationAckCommunityId'
    | 'senderPictureUrl'
    | 'defaultProfilePictureUrl'
    | 'interestChatBackgroundUrl'
    | 'creatorOnlyPollChannelId'
    | 'freeProductPictureUrl'
    | 'appDownloadPictureUrl'
    | 'giftCardsClientId'
    | 'giftCardsClientSecret'
    | 'placesUrl'
    | 'placesKey'
    | 'cvPreviewImageUrl'
    | 'exampleProfileUserId'
    | 'instagramUrl'
    | 'twitterUrl'
    | 'facebookUrl'
    | 'inviteLink'
    | 'xpMilestonesCommunityId'
    | 'supportChatAppId'
    | 'supportChatAppKey'
    | 'supportChatDomain',
    string
  >;
};

const extra = Constants.expoConfig?.extra as Extra;

export const KEY_NOT_FOUND = 'key not found';

/** The build's own value for a key, which overrides `buildDefaults`. */
export const getConfig = (key: string) => (key in extra.native ? extra.native[key] : KEY_NOT_FOUND);

export const buildDefaults: Readonly<Values> = extra.defaults;

export const buildSettings: Readonly<Extra['settings']> = extra.settings;
