/** The data payload of a push. All values are strings. */
export type PushPayload = Partial<
  Record<
    // Chat message pushes.
    | 'zove_channelID'
    | 'zove_channelType'
    | 'zove_channelName'
    | 'zove_channelImage'
    | 'zove_MessageID'
    | 'wzrk_MessageID'
    | 'msgSenderID'
    | 'nt'
    | 'nm'
    | 'sentTime'
    | 'account_id'
    // Other community pushes.
    | 'is_community'
    | 'redirection_type'
    | 'redirection_id'
    | 'redirection_ref_code'
    | 'redirection_path'
    | 'redirection_url'
    | 'space_id'
    | 'tmDomain'
    | 'is_lms_course'
    | 'lms_data'
    | 'offline_event'
    | '_id'
    | 'url_prefix'
    | 'slug'
    | 'offering_id'
    // Both kinds.
    | 'community_id'
    | 'impression_id'
    | 'impressionId'
    // Chat fields in the app's local notifications.
    | 'type'
    | 'channelID'
    | 'channelName'
    | 'channelType'
    | 'channelImage',
    string
  >
>;

export type Push = {
  data: PushPayload;
  /** Without a title and body, the push is data-only and the app decides what to show. */
  title?: string;
  body?: string;
  /** An image URL. */
  picture?: string;
  /** In milliseconds. */
  sentTime: number;
};

export type PushContent = Pick<Push, 'title' | 'body' | 'picture'>;

/** The messages of one chat, shown together. */
export type Conversation = {
  id: string;
  sender: { name: string; icon?: string };
  messages: { text: string; timestamp: number }[];
  data: PushPayload;
  timestamp: number;
  color: string;
  /** Only a new conversation alerts; the others are updated silently. */
  isNew: boolean;
};

export type Press = {
  data: PushPayload;
  /** Set for the app's local notifications. */
  id?: string;
  /** Unique per press, for deduplication. */
  key: string;
};
