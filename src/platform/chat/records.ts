// The chat service's records, with its field names. Times are ISO strings.

export type ChatChannelType = 'BroadcastChannel' | 'BroadcastChannelPaid' | 'Groups' | 'GroupsPaid' | 'messaging';

export type ChatUser = {
  id: string;
  name?: string;
  image?: string;
  verified?: boolean;
  c_paid_flag?: boolean;
  /** `online` and `last_active` are kept up to date for chat members, but not for message senders. */
  online?: boolean;
  last_active?: string;
};

/** The connected member. `pinned` holds cids. */
export type OwnUser = ChatUser & { pinned: string[]; total_unread_count: number };

export type ChannelRole = 'channel_owner' | 'channel_moderator' | 'channel_member';

export type ChannelMember = {
  user_id: string;
  role: 'owner' | 'moderator' | 'member';
  created_at: string;
  user: ChatUser;
};

/** The fields from `c_des` on are set by the backend; the app never writes them. */
export type ChatChannelData = {
  id: string;
  type: ChatChannelType;
  cid: string;
  name?: string;
  image?: string;
  member_count?: number;
  created_at?: string;
  created_by?: ChatUser;
  created_by_id?: string;
  last_message_at?: string;
  /** All messages up to then were deleted. */
  truncated_at?: string;
  /** In slow mode, the seconds that a member must wait between two messages. */
  cooldown?: number;
  /** Hidden by the connected member, until a message arrives while the chat isn't muted. */
  hidden?: boolean;

  c_des?: string;
  interests?: string[];
  interest_based_group?: boolean;
  /** A chat between the creator's team and one member; `is_paid_user` describes that member. */
  support_group?: boolean;
  is_paid_user?: boolean;
  verified?: boolean;
  admin_no_show_count?: boolean;
  c_paid_flag?: boolean;
  /** Sold by plans rather than at the one price `c_m_price`. */
  c_plan_zove?: boolean;
  c_m_price?: number;
  c_free_a_d?: number;
  c_url?: string;
  c_url_idf?: string;
  /** Whether members may share the link; defaults to "Private". */
  c_view?: 'Public' | 'Private';
  /** Whether members see the member count; defaults to "Public". */
  c_view_privacy?: 'Public' | 'Private';
  /** Categories. */
  c_array?: string[];
  urlText?: string;
  urlIdentifier?: string;
};

export type VotingOption = { id: string; value: string };

export type Attachment = {
  /** "image", "giphy", "video", "audio", "file", "voice-message", "poll", or a type the app doesn't render. */
  type?: string;
  title?: string;
  mime_type?: string;
  file_size?: number;
  asset_url?: string;
  thumb_url?: string;
  /** In seconds. */
  duration?: number;

  image_url?: string;
  /** A picture's file name. */
  fallback?: string;
  original_width?: number;
  original_height?: number;

  // A link's preview.
  title_link?: string;
  og_scrape_url?: string;
  text?: string;

  /** A voice message's duration, as "mm:ss". */
  audio_length?: string;

  // A poll; its votes are reactions named after the options' ids.
  multipleChoiceVote?: boolean;
  votingOptions?: VotingOption[];
};

export type Reaction = { type: string; user_id: string };

/** A message to send. The client generates an `id` if it is missing. */
export type NewMessage = {
  id?: string;
  text?: string;
  attachments?: Attachment[];
  quoted_message_id?: string;
  /** User ids. */
  mentioned_users?: string[];
  community_id?: string | null;
  account_id?: string | null;
};

export type Message = Pick<NewMessage, 'quoted_message_id' | 'community_id' | 'account_id'> & {
  id: string;
  cid: string;
  /** A deleted message keeps its place, without its content. */
  type: 'regular' | 'deleted' | 'system' | 'error';
  /** Client-side only: why the service didn't take the message. If moderation blocked it, its type is "error". */
  refusal?: string;
  /** Client-side only: the service only has received messages. */
  status: 'sending' | 'failed' | 'received';
  user: ChatUser;
  text: string;
  attachments: Attachment[];
  created_at: string;
  updated_at: string;
  mentioned_users: ChatUser[];
  quoted_message?: QuotedMessage;
  reply_count: number;
  pinned: boolean;
  pinned_at?: string;
  /** The ten newest, newest first. */
  latest_reactions: Reaction[];
  own_reactions: Reaction[];
  reaction_counts: Record<string, number>;

  // Set outside the app.
  /** Doesn't count as unread. */
  silent?: boolean;
  msg_edited?: boolean;
  systembroadcastmessage?: boolean;
  /** Marks a locked message's card. The next two fields are its id and URL. */
  payperviewFlag?: boolean;
  dorveskPayPerViewMsgID?: string;
  urlToSet?: string;
};

export type QuotedMessage = Pick<Message, 'id' | 'type' | 'user' | 'text' | 'attachments' | 'created_at'>;

export type Rights = {
  sendMessages: boolean;
  sendFiles: boolean;
  sendLinks: boolean;
  sendTypingEvents: boolean;
  skipSlowMode: boolean;
};

export type UploadConfig = { blocked_file_extensions: string[]; blocked_mime_types: string[] };

export type AppSettings = { file_upload_config: UploadConfig; image_upload_config: UploadConfig };

type Value = string | boolean;

/** `$autocomplete` is a case-insensitive word prefix match. */
type Condition = Value | { $in: Value[] } | { $gt: string } | { $exists: boolean } | { $autocomplete: string };

type Filter<Field extends string> = { [F in Field]?: Condition } & {
  $or?: Filter<Field>[];
  $and?: Filter<Field>[];
};

/** Hidden chats are returned only if the filter includes `hidden`. */
export type ChannelFilter =
  | Filter<
      | 'id'
      | 'cid'
      | 'type'
      | 'members'
      | 'member.user.name'
      | 'created_by_id'
      | 'name'
      | 'hidden'
      | 'support_group'
      | 'is_paid_user'
      | 'interest_based_group'
      | 'last_message_at'
    >
  /** The direct chat of exactly these members. */
  | { distinct: true; members: string[] };

export type MessageFilter = Filter<'text' | 'pinned'>;
export type MemberFilter = Filter<'user_id' | 'name' | 'channel_role'>;

/** Keys apply in order; 1 is ascending. */
export type Sort = { [F in 'last_message_at' | 'created_at' | 'cid']?: 1 | -1 };
