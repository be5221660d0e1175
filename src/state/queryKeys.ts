/**
 * Prefixes of the queries that a change on another screen makes outdated (`staleData.ts`). A query appends its own
 * parameters, the record's id first: `[...queryKeys.course, id, 'reviews']`.
 */
export const queryKeys = {
  /** By user id. */
  profile: ['profile'],
  /** The backend's record of a channel or group, by channel id. */
  chatRecord: ['chatRecord'],
  /** An offering's sales page and settings, by its id or its link's code. */
  offering: ['offering'],
  /** Lists of what the creator offers. */
  ownOfferings: ['ownOfferings'],
  /** Lists of what a member has bought. */
  purchases: ['purchases'],
  /** Both of them, in one response. */
  summary: ['summary'],
  /** What the creator reads about calls and questions. */
  services: ['services'],
  course: ['course'],
  cohort: ['cohort'],
  /** Lists of events, and their pages. */
  events: ['events'],
  /** Jobs, news, and other records of that area. */
  plugins: ['plugins'],
  testimonials: ['testimonials'],
  /** Groups that a member has joined, can join or has in common with somebody. */
  interestGroups: ['interestGroups'],
  /** With whom the member has a direct chat. */
  waves: ['waves'],
  networkPeople: ['networkPeople'],
  /** The contacts stored on the device. */
  contacts: ['contacts'],
  /** The communities that the member has created or joined. */
  landingPage: ['landingPage'],
  /** Lists of the community's members. */
  members: ['members'],
  /** Reports and blocked members. */
  moderation: ['moderation'],
} as const;
