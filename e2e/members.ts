/** The phone numbers that sample members sign in with. */
export const members = {
  creator: '5550000001',
  moderator: '5550000002',
  reader: '5550000003',
  nameless: '5550000004',
  assistant: '5550000005',
  /** Has the side panel and the courses tab. */
  educator: '5550000007',
  /** Has a paid subscription and the master package. */
  paying: '5550000012',
  /** May not write to other members. */
  silent: '5550000013',
};
