/**
 * Prefixes of the queries that another folder invalidates. A query appends its own parameters, the record's id first:
 * `[...queryKeys.course, id, 'reviews']`. Invalidate one record with `[...queryKeys.course, id]`, all with the prefix.
 */
export const queryKeys = {
  /** By user id. */
  profile: ['profile'],
  /** The backend's record of a channel or group, by channel id. */
  chatRecord: ['chatRecord'],
  /** An offering's sales page and settings, by its id or its link's code: after an edit, invalidate the whole prefix. */
  offering: ['offering'],
  /** Lists of what the creator offers. */
  ownOfferings: ['ownOfferings'],
  /** Lists of what a member has bought. */
  purchases: ['purchases'],
  course: ['course'],
  cohort: ['cohort'],
  events: ['events'],
  /** Apart from the lists, which are read again when the event was deleted. */
  eventPage: ['eventPage'],
  testimonials: ['testimonials'],
} as const;
