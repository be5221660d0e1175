/*
 * Types and declares the posts that create and edit channels, groups, automations, courses and
 * webinars, and that stop or restart the sale of automations. Bodies are assembled from small
 * shared types, with the literal `channelPaidFlag` separating paid from free ones so that a paid
 * body can't lack its prices. Creation replies are built on `Created`, whose id is optional and
 * has to be checked before a later edit can use it.
 */
import type { AffiliateData, AffiliateSettings, Faq, PaymentPeriod } from '../records';
import { post } from '../row';
import type { AutomationKind } from './automation';

type Visibility = 'Private' | 'Public';

/** Without its id the offering was not created, whatever the status. */
type Created<Id extends string> = Partial<Record<Id, string>> & {
  /**
   * Optional like the id, so missing has to be treated as false.
   */
  is_redirection_needed_on_package_crud_page?: boolean;
};

/**
 * Description and logo may be null but must be present; leaving them out doesn't compile.
 */
type ChannelFace = { channelName: string; channelDescription: string | null; channelLogo: string | null };

type FreeChannel = ChannelFace & { channelPaidFlag: false };

/**
 * Checking `channelPaidFlag` narrows the union with `FreeChannel`, after which `paymentPeriods`
 * can be read. The type itself accepts an empty list of periods.
 */
type PaidChannel = ChannelFace & {
  channelPaidFlag: true;
  paymentPeriods: PaymentPeriod[];
  affiliateData: AffiliateSettings;
};

/**
 * `Created<'channelID'>` works out as an optional `channelID` string plus the redirection flag.
 */
type CreatedChannel = Created<'channelID'> & {
  /** "Private" when absent. */
  viewFlag?: Visibility;
  urlText?: string;
  urlIdentifier?: string;
  paidFlag?: boolean;
};

/**
 * Holds much the same data as `PaidChannel` under other names: `title` for `channelName`,
 * `coverPic` for `channelLogo`, `plans` for `paymentPeriods`. A body built for creating a channel
 * therefore can't be reused for editing it.
 */
type PaidOffering = {
  title: string;
  description: string | null;
  coverPic: string | null;
  plans: PaymentPeriod[];
  channelPaidFlag: true;
  affiliateData: AffiliateSettings;
};

/**
 * A paid edit uses the `title` and `plans` names, a free one keeps `channelName` and
 * `channelLogo`; both need the id.
 */
type ChannelEdit = { channelID: string } & (PaidOffering | FreeChannel);

/**
 * `updateType` selects the variant, so changing both the name and the visibility takes two posts.
 */
type OldChannelEdit =
  | (ChannelFace & {
      updateType: 'updateNameDescription';
      channelID: string | null;
      channelPaidFlag: boolean;
      channelMonthlyPrice: number | null;
      /** Days. */
      channelFreePeriod: number | null;
      /**
       * Both price fields must be sent in either mode, with null allowed for the one that doesn't
       * apply. The monthly price is a number, the one-time price a string.
       */
      paymentMode: 'monthly' | 'one-time';
      channelOneTimePrice: string | null;
    })
  | {
      updateType: 'updateviewflag';
      channelID: string;
      /** "Public": found in search and on the owner's profile. */
      viewFlag: Visibility;
      /** "Public": everyone sees the number of subscribers. */
      viewFlagPrivacy: Visibility;
      channelPrivacyFlag?: boolean;
    };

/** Texts that only a "whatsapp_chat" has. */
type ChatTexts = { channelWelcomeMessage: string | null; channelPrefix: string | null };

/**
 * The chat texts are required keys for each kind, so a kind without them sends null.
 */
type Automation = PaidOffering & ChatTexts & { type: AutomationKind; faqs: Faq[] };

/**
 * `type` is omitted first and then added back as optional; intersecting without `Omit` would leave
 * it required.
 */
type AutomationEdit = Omit<Automation, 'type'> & { type?: AutomationKind; channelID: string };

/**
 * Unlike the paid offerings, a webinar has no plans, only one fee kept as text, so parse it before
 * calculating.
 */
type Webinar = ChatTexts & {
  title: string;
  description: string | null;
  pic: string | null;
  /** The start, ISO 8601 in UTC. */
  date: string;
  /** As typed. */
  fees: string | null;
  perks: string[];
  affiliateData: AffiliateSettings;
  faqs: Faq[];
  /**
   * All four flags must be sent. The type accepts any combination, so keeping them consistent is
   * up to the caller.
   */
  state: Record<'free_for_premium_users' | 'available_for_all_users' | 'only_for_premium_members' | 'is_free', boolean>;
};

export type CourseLesson = {
  title: string;
  description: string;
  videoUrl?: string;
  imageUrl?: string;
  /** Seconds. */
  duration?: number;
  fileUrl?: string;
  fileName?: string;
};

/**
 * Check `type` before reading `url` or `duration`, which a cover doesn't have.
 */
export type CourseIntro =
  { type: 'intro_video'; url: string; imageUrl: string; duration: number } | { type: 'intro_cover'; imageUrl: string };

type Course = {
  title: string;
  description: string;
  price: number;
  /** That of all lessons together. */
  duration: number;
  faqs: Faq[];
  introUrl: CourseIntro;
  language: string;
  is_content_visible_on_web: boolean;
  /**
   * The course's `duration` has to be summed by the caller: lessons of 300 and 450 seconds give
   * 750.
   */
  lessons: CourseLesson[];
  affiliateData: AffiliateSettings;
  hide_watermark?: boolean;
  is_gst_needed_explicitly: boolean;
};

/**
 * Edits of courses and webinars send the whole body plus an id, not just the changed fields.
 * Channel and group rows share their types and differ only in the URL, so a mixed-up key still
 * compiles.
 */
export const offerings = {
  createChannel: post<PaidChannel | FreeChannel, CreatedChannel>('/api/createchannel/v2/add'),
  createCourse: post('/api/createcourse/add'),
  createCourseV2: post<Course, Created<'courseId'>>('/api/course/v1/create_course'),
  updateCourse: post('/api/createcourse/edit'),
  updateCoursev2: post<Course & { courseId: string; expire_in_days: number | null }>('/api/course/v1/edit_course'),
  editWebinarDetails: post<Webinar & { webinarID: string }>('/api/webinar/v1/editdetails'),
  createAutomationChannel: post<Automation, Created<'channelID'>>('/api/automation/v1/add'),
  createAutomationChat: post('/api/automation/v1/addchat'),
  createWebinarRequest: post<Webinar, Created<'webinarID'>>('/api/webinar/v1/add'),
  editAutomationChannel: post<AutomationEdit>('/api/automation/v1/editdetails'),
  editAutomationChat: post<AutomationEdit>('/api/automation/v1/editchatdetails'),
  stopSellingAutomationGroup: post<{ channelID: string }>('/api/automation/v1/stopselling'),
  stopAutomationAffiliate: post<
    Partial<Pick<AffiliateData, 'offeringId' | 'offeringType'>>,
    { message: { isActive: boolean } }
  >('/api/affiliate/stop_affiliate'),
  startSellingAutomationGroup: post<{ channelID: string }>('/api/automation/v1/startselling'),
  stopSellingAutomationChat: post('/api/automation/v1/stopsellingchat'),
  startSellingAutomationChat: post('/api/automation/v1/startsellingchat'),
  createGroup: post<PaidChannel | FreeChannel, CreatedChannel>('/api/creategroup/v2/add'),
  editChannel: post<OldChannelEdit>('/api/createchannel/edit'),
  editPaidChannel: post<ChannelEdit>('/api/createchannel/v2/edit'),
  editPaidGroup: post<ChannelEdit>('/api/creategroup/v2/edit'),
  editGroup: post<OldChannelEdit>('/api/creategroup/edit'),
};
