export const COMMUNITY_TYPE = { FREE: 'FREE', PAID: 'PAID' } as const;

/** Kinds of offering that a post can promote. */
export const POST_UP_SELLING_TYPES = {
  TELEGRAM_CHANNEL: 'telegram_channel',
  TELEGRAM_GROUP: 'telegram_group',
  WHATSAPP_GROUP: 'whatsapp_group',
  ZOVE_CHANNEL: 'zove_channel',
  ZOVE_GROUP: 'zove_group',
  COURSE: 'course',
  WEBINAR: 'webinar',
  ONE_V_ONE: '1v1',
} as const;

/** The `type` of an entry in a post's menu. */
export const POST_ACTIONS = {
  EDIT: 'edit',
  DELETE: 'delete',
  PIN_POST: 'pin',
  UNPIN_POST: 'unpin',
  TURN_OFF_COMMENTS: 'turn_off_comments',
  TURN_ON_COMMENTS: 'turn_on_comments',
  REPORT: 'report',
  REPORTED: 'reported',
  BLOCK_USER: 'block',
  UNBLOCK_USER: 'unblock',
} as const;
