// Record types shared by several endpoint files.

export type { ChatChannelType } from '../platform/chat/records';

export type PersonName = { first_name: string; last_name: string; profile_pic_url: string };

/** A price plan as a creator sets it up, in rupees. */
export type PaymentPeriod = {
  channelPeriod: 'monthly' | 'quarterly' | 'semi annual' | 'yearly' | 'custom' | 'one time';
  channelPrice: number;
  /** With "custom" only. */
  channelDays?: number;
  channelTrialPeriod?: number;
};

/** A price plan as shown to a buyer. */
export type OfferedPlan = PaymentPeriod & { planID: string; discountPercentage?: number };

/** A price plan as a form sends it. Typed numbers stay strings; without a `planID` the backend assigns a new one. */
export type PlanInput = Omit<OfferedPlan, 'planID' | 'channelPrice' | 'channelDays'> & {
  channelPrice: number | string | null;
  channelDays?: number | string | null;
  planID?: string;
  status?: 'saved' | 'unsaved';
};

/** The affiliate reward as a form sends it. An empty `isActive` means off. */
export type RewardInput = { isActive: boolean | ''; affiliationCut: number | string; discountType: 'percentage' };

export type AffiliateSettings = { isActive: boolean; affiliationCut: number; discountType: 'percentage' };

export type AffiliateData = AffiliateSettings & {
  offeringId: string;
  offeringType: string;
  affiliation_reward_value?: number;
  affliateText?: { affiliation_reward_prefix: string; affiliation_reward_bottom_text: string; tnc: string };
};

export type Faq = { que: string; ans: string };

/** The login limit, also as the body of a 403. */
export type LoginLimits = {
  status?: boolean;
  active_logins?: number;
  limit?: number;
  hide_logout_all_devices?: boolean;
};

export type PostAction = { type: string; name: string };

export type Tag = { label: string; value: string };

/** A file of a post as it is sent. A post without files has one with empty strings. */
export type ActivityMedia = {
  text: string;
  url: string;
  media_type: string;
  thumbnail_url: string;
  /** In seconds. */
  duration?: number;
  orientation?: 'portrait' | 'landscape';
  name?: string;
  size?: number;
  localUrl?: string;
  /** The ratio is width by height. */
  metadata?: { height?: number; width?: number; aspect_ratio?: string | number };
};

export type PollOption = { option_id: number; option: string; count: number; answerIndex?: number };

/** `global_answer` is the `option_id` of a quiz's right option, in a poll 0. */
export type PollMedia = { question: string; global_answer: number; options: PollOption[] };

/** The price is in rupees, the end of the offer in milliseconds. */
type LockedMedia = { price: number; expire_time: number; c_url_prefix: string; c_url_identifier: string };

/** A media item in a response; its fields depend on the post's type. */
export type PostMedia = Partial<ActivityMedia & PollMedia & LockedMedia>;

/** The author of a post or comment. */
export type ActivityUser = Partial<PersonName> & {
  user_id?: string;
  company?: string;
  is_paid_user?: boolean;
  is_verified?: boolean;
  label?: string;
  label_color?: string;
};

export const REACTIONS = ['thumbs_up', 'heart', 'joined_hands', 'confetti', 'smile', 'heart_eyes'] as const;

export type ReactionKey = (typeof REACTIONS)[number];

/** One item of the community feed, as the signed-in member sees it. */
export type Activity = {
  activity_id: string;
  foreign_id: string;
  /** "QNA" is a quiz. */
  activity_type: 'POST' | 'POLL' | 'QNA' | 'QUESTION' | 'LOCKED_MESSAGE';
  /** In upper or lower case. */
  attachment_type: string;
  user_id: string;
  user_details: ActivityUser;
  created_at?: string;
  updated_at?: string;
  spaces?: string[];
  share_url?: string;

  caption: string;
  hashtags?: string[] | null;
  /** Older posts have plain strings here. */
  tags?: (Tag | string)[];
  media?: PostMedia[];
  is_reshare_activity?: boolean;
  reshare_activity?: Activity;

  reaction_counts?: Partial<Record<ReactionKey | 'comment', number>>;
  own_reactions?: { is_reacted?: boolean; reaction_id?: string; reaction_sub_type?: ReactionKey };
  is_bookmarked?: boolean;
  bookmark_enabled?: boolean;
  /** Comments are on. */
  comment_state?: boolean;
  /** The post has no footer. */
  hide_actions?: boolean;
  post_actions?: PostAction[];
  poll_qna_metadata?: { is_answered?: boolean; user_selected_option?: { option_id: number }; is_option?: boolean };
  /** The end of voting, as a date or in milliseconds. */
  expired_at?: string | number;
  is_expired?: boolean;
  is_created_by_self?: boolean;
  is_community_owner?: boolean;
  is_created_by_moderator?: boolean;
  is_deleted?: boolean;
};

/** A comment on a post, or a reply to one. */
export type Comment = {
  reaction_id?: string;
  /** A reply can have its id here instead. */
  sub_reaction_id?: string;
  user_id: string;
  user_details: ActivityUser;
  created_at?: string;
  metadata: {
    text: string;
    reaction_foreign_id?: string;
    multiLevelReactionData?: { parent_reaction_id: string };
  };
  /** The chosen answer of a question. */
  is_answer?: boolean;
  is_community_owner_reaction?: boolean;
  comment_actions?: PostAction[];
  /** The member's like, and its id. */
  own_reactions?: { is_reacted?: boolean; sub_reaction_id?: string };
  sub_reaction_count?: { like?: number; comment?: number };
  spaces?: string[];
};

export type FeedType = { name: string; order: number };

export type BottomTab = {
  value: string;
  label: string;
  redirect_url?: string;
  template_name?: string;
  external_url?: string;
  icon_url?: string;
  icon_url_filled?: string;
  show_purchases_offerings?: boolean;
  /** The external tab's page type; `user_auth_param` names the query parameter that identifies the member. */
  type?: string;
  user_auth_param?: string;
  domain?: string;
  hide_for_user?: boolean;
  /** A shortcut above the feed instead of a tab; the fields below apply to shortcuts. */
  plugin?: boolean;
  image_url?: string;
  border_radius?: number;
  hide_label?: boolean;
  screenName?: string;
  url?: string;
  auth?: boolean;
  agent?: string;
};

export type SidePanelItem = { name: string; key: string; redirect: string; icon: string; premium_user?: boolean };

/** An offering as list endpoints return it and offering cards render it. */
export type OfferingCardItem = {
  _id?: string;
  id?: string;
  type?: string;
  title?: string;
  name?: string;
  /** A locked message has this in place of a name. */
  teaser_text?: string;
  c_url_prefix?: string;
  c_url_identifier?: string;
  url_prefix?: string;
  slug?: string;
  offline_event?: boolean;
  preview_pic?: string;
  language?: string;
  price?: number;
  plans?: Pick<PaymentPeriod, 'channelPrice'>[];
  /** The packages that hold it. */
  ship_ids?: string[];
  ship_data?: PackageRecord[];
  /** Seconds for a course, minutes for a webinar. */
  duration?: number;
  /** A webinar's start. */
  time?: string;
  /** An event's start. */
  date?: string;
  location?: string;
  cover_image?: string;
  /** The WhatsApp or Telegram group delivers to a spreadsheet. */
  c_g_s_flag?: boolean;
  attachment_count?: number;
  /** A service's link without its scheme. Replaces `url_prefix` and `slug`. */
  redirect_page?: string;
  booking?: { slots_left?: number; duration?: number };
  // How the master subscription applies to it.
  state?: { free_for_premium_users?: boolean; only_for_premium_members?: boolean };
  is_free?: boolean;
  ignore_from_master_subscription?: boolean;
  open_master_sub_on_lesson_click?: boolean;
  /** The package page that sells it, in place of the community's. */
  linked_master_sub_url?: string;
};

export type PackagePlan = {
  id: string;
  period: PaymentPeriod['channelPeriod'];
  days?: number;
  price: number;
  /** A higher price to compare with. */
  upsell_price?: number;
  currency: string;
};

/** One way to buy a package. `link` is its direct payment URL. */
export type PaymentOption = { id: string; ref_code: string; link: string; plans?: PackagePlan[] };

/** A course or cohort in a list. */
export type CourseCardItem = OfferingCardItem & {
  use_course_v2_ui?: boolean;
  lesson_count?: number;
  modules_count?: number;
  /** Both mean that it is built of modules; each card layout reads its own. */
  has_module?: boolean;
  has_group?: boolean;
  is_drip_on?: boolean;
  is_installment_enabled?: boolean;
  payment_mode?: string;
  installment_completed?: boolean;
  course_completion_status?: 'yet_to_start' | 'in_progress' | 'completed';
  course_completion_percent?: number;
  users_profile_pic?: { p_pic?: string; f_n?: string; l_n?: string }[];
  purchased_users_count?: number;
  // Only `courseList` returns these.
  list_price?: number;
  default_currency?: string;
  coupons?: { discount_percentage?: number; discounted_price?: number }[];
  is_certificate_added?: boolean;
};

/** A feed space in a list. The free feed has the community's id. */
export type SpaceCardItem = OfferingCardItem & { space_id?: string; community_id?: string; space_banner_url?: string };

/** A package of offerings. */
export type PackageRecord = {
  /** Most lists return `_id` instead. */
  id?: string;
  _id?: string;
  name: string;
  /** `rich_text` is HTML, and is shown instead of `text` unless it is empty. */
  description?: { text?: string; rich_text?: string };
  assets?: { logo?: string; banner?: string; logo_cover?: string };
  // In the details response only.
  is_active?: boolean;
  payment_options?: PaymentOption[];
  /** Ends the URL of the package's web page. */
  default_package_ref_code?: string;
  /** The `refCode` of `PackageDetails`. */
  c_url_identifier?: string;
  // The member's purchase.
  purchased_flag?: boolean;
  is_previously_purchased?: boolean;
  is_subscription_about_to_expire?: boolean;
  is_subscription_expired_within_n_days?: boolean;
  last_purchased_on?: string;
  expiry?: string;
  /** "one time" is lifetime access. */
  period_type?: string;
};

/** A package as the package sheet lists it. `allPacks` marks a list of all the community's packages. */
export type PackageRef = { id: string; name: string; logo?: string; refCode?: string; allPacks?: true };

/** The member's role in the community, with one flag for each right. */
export type FollowerRoles = { name: string; [right: `can_${string}`]: boolean | undefined };

type CommunityPlugin = { url: string; text: string };

/** The community as the backend returns it to a member. */
export type CommunityRecord = {
  community_id?: string;
  name?: string;
  community_pic?: string | null;
  created_by?: string | null;
  /** "FREE" or "PAID". */
  community_type?: string;
  domain?: string;
  share_url?: string;
  app_name?: string;
  community_url_identifier?: string;
  category?: string[];
  tags?: Tag[];
  follower_roles?: FollowerRoles;
  app_icons?: { plugins?: CommunityPlugin[] };
  meta_data?: { guidelines?: string; is_company_needed?: boolean; profile_label_colors?: string[] };
  device_limit?: number | null;
  course_device_limit?: number | null;
  device_limit_enabled?: boolean;
};
