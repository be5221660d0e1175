/** What the backend sends along with a push; all of it is text. */
export type PushPayload = Partial<
  Record<
    // Of chat messages.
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
    // Of everything else in a community.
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
    // Of both.
    | 'community_id'
    | 'impression_id'
    | 'impressionId'
    // What the app's own notifications carry of a chat message.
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
  /** A push without a title and a text leaves it to the app what shows. */
  title?: string;
  body?: string;
  /** The address of a picture. */
  picture?: string;
  /** In milliseconds. */
  sentTime: number;
};

/** The messages of one chat, shown together. */
export type Conversation = {
  id: string;
  sender: { name: string; icon?: string };
  messages: { text: string; timestamp: number }[];
  data: PushPayload;
  timestamp: number;
  color: string;
  /** Makes itself heard; the others are only shown again. */
  isNew: boolean;
};

export type Press = {
  data: PushPayload;
  /** Of a notification that the app has shown. */
  id?: string;
  /** Tells this press from any other. */
  key: string;
};
