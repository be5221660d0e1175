import { withSpaces } from '../row';
import { analyticsRows } from './analytics';
import { bannerPairs, bannerRows } from './banners';
import { bookmarkPairs } from './bookmarks';
import { broadcastRows } from './broadcasts';
import { catalogRows, catalogRowsByHand } from './catalog';
import { cohortRows, cohortRowsByHand } from './cohorts';
import { commentPairs } from './comments';
import { communityRecordRows, communityRecordRowsByHand } from './communities';
import { eventRows } from './events';
import { externalOfferingRows } from './externalOfferings';
import { feedPairs } from './feed';
import { jobPairs } from './jobs';
import { kycRows } from './kyc';
import { leaderboardRows } from './leaderboard';
import { lessonForumRows } from './lessonForum';
import { memberRows } from './members';
import { networkRows } from './network';
import { newsPairs } from './news';
import { notificationPairs } from './notifications';
import { packageCallbackRows, packageRows } from './packages';
import { postPairs, postRows, postRowsByHand } from './posts';
import { profileRows } from './profile';
import { reportPairs } from './reports';
import { rolePairs, roleRows } from './roles';
import { sessionRows } from './sessions';
import { spaceRows, spaceRowsByHand } from './spaces';
import { supportRows, supportRowsByHand } from './support';
import { testimonialRows } from './testimonials';
import { toolRows } from './tools';

/** All of the backend's endpoints, with those that no screen calls. */
export const communityRows = {
  ...analyticsRows,
  ...bannerRows,
  ...broadcastRows,
  ...catalogRows,
  ...cohortRows,
  ...communityRecordRows,
  ...eventRows,
  ...externalOfferingRows,
  ...kycRows,
  ...leaderboardRows,
  ...lessonForumRows,
  ...memberRows,
  ...networkRows,
  ...packageRows,
  ...postRows,
  ...profileRows,
  ...roleRows,
  ...sessionRows,
  ...spaceRows,
  ...supportRows,
  ...testimonialRows,
  ...toolRows,
  ...withSpaces({
    ...bannerPairs,
    ...bookmarkPairs,
    ...commentPairs,
    ...feedPairs,
    ...jobPairs,
    ...newsPairs,
    ...notificationPairs,
    ...postPairs,
    ...reportPairs,
    ...rolePairs,
  }),
};

export const communityCallbackRows = packageCallbackRows;

export const communityRowsByHand = {
  ...catalogRowsByHand,
  ...cohortRowsByHand,
  ...communityRecordRowsByHand,
  ...postRowsByHand,
  ...spaceRowsByHand,
  ...supportRowsByHand,
};
