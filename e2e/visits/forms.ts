import { BROKERAGE_ID } from '../../sample-backend/account/brokers';
import { verifiedInvoicing } from '../../sample-backend/creator/invoices';
import type { SampleBackend } from '../../sample-backend/server';
import { ownWebinar } from '../helpers/editors';

export type FormRow = {
  /** Replaces the params of the first visit. */
  params?: object | ((state: SampleBackend['state']) => object);
  /** Sets what the backend has stored. */
  store?: (state: SampleBackend['state']) => void;
  /** Texts by their field's label, which the form needs before it can be sent. By default its first control is changed. */
  fill?: Record<string, string>;
  /** A choice that the form needs too. */
  choose?: string;
  /** The field whose sheet has that choice. */
  opener?: string;
  /** It has switches or choices alone. */
  hasNoText?: boolean;
  /** Some controls set others, so that changing them back doesn't restore the form. The last ones don't. */
  cascades?: boolean;
  /** The button that picks a picture, if the form needs one. */
  picture?: string;
  /** The button that sends the form; "Save" by default. */
  send?: string;
  /** The endpoint that it sends to. */
  to: string;
  /** The form's `subject`, which names a failure after the form was left. */
  subject: string;
  /** The message if the request fails after the member has left the form. By default it has the subject and the error. */
  failed?: string;
  /** The message if the request succeeds after the member has left the form. */
  done: string;
};

const picture = 'Upload image';

/** Every form by its area and route. */
export const forms: Record<string, Record<string, FormRow>> = {
  account: {
    UserProfileSettings: {
      to: 'updateUserProfileDetails',
      subject: 'Profile',
      done: 'Successfully updated your profile!',
    },
    AccountSettings: {
      hasNoText: true,
      to: 'updateAccountSettings',
      subject: 'Account settings',
      done: 'Successfully updated your account settings!',
    },
    UserBioSettings: {
      to: 'updateUserProfileDetails',
      subject: 'Profile',
      done: 'Successfully updated your profile!',
    },
    ProfileIntroSettings: {
      hasNoText: true,
      fill: {},
      choose: 'Video',
      to: 'uploadProfileIntroSettings',
      subject: 'Profile intro',
      done: 'Profile intro: Successfully updated your preferences!',
    },
    Interests: {
      hasNoText: true,
      send: 'Next',
      to: 'updateUserProfileDetails',
      subject: 'Interests',
      done: 'Your interests are saved',
    },
    BrokerDetails: {
      fill: { 'Brokerage id': BROKERAGE_ID },
      to: 'validateBrokerAffiliate',
      subject: 'Brokerage ID',
      failed: 'Brokerage ID is not yet affiliated with us or you are not actively using it.',
      done: 'Your brokerage ID is valid',
    },
  },
  chat: {
    SendPoll: {
      fill: { 'Poll question': 'Tea?', 'Option 1': 'Yes', 'Option 2': 'No' },
      to: 'chat.sendMessage',
      subject: 'Poll',
      done: 'Poll created successfully!',
    },
    AddChannelCategory: {
      to: 'addCategoryToChannel',
      subject: 'Category',
      done: 'Successfully updated channel category',
    },
    EditChannelSettings: {
      params: { channelID: 'channel-public', source: 'Edit', viewFlag: 'Public', viewFlagPrivacy: 'Public' },
      hasNoText: true,
      fill: {},
      choose: 'Private Channel',
      to: 'editChannel',
      subject: 'Settings',
      done: 'Successfully updated channel settings',
    },
    AddAdminsFromSubscribersGroup: {
      params: { channelID: 'group-walkers', channelType: 'Groups' },
      hasNoText: true,
      to: 'addAdminsToGroup',
      subject: 'Admins',
      done: 'Admins: Successfully added',
    },
  },
  community: {
    CommunityProfile: {
      send: 'Save Changes',
      to: 'editCommunityProfileDetails',
      subject: 'Community profile',
      done: 'Successfully updated your community profile!',
    },
    CommunityGuidelines: {
      send: 'Done',
      to: 'editCommunityGuidelines',
      subject: 'Guidelines',
      done: 'Guidelines saved',
    },
    AddFeed: {
      params: { item: { id: 'space-markets' } },
      to: 'updateFeedSpace',
      subject: 'Feed Space',
      failed: 'Feed Space update failed, please try again.',
      done: 'Successfully edited the Feed Space!!',
    },
    CommunitySettings: {
      hasNoText: true,
      cascades: true,
      to: 'updateCommunityPermissions',
      subject: 'Settings',
      done: 'Settings updated successfully',
    },
    ModeratorSettings: {
      hasNoText: true,
      cascades: true,
      to: 'saveModeratorRoles',
      subject: 'Moderator permissions',
      done: 'Successfully updated moderator permissions!',
    },
    MiscSettings: {
      hasNoText: true,
      to: 'saveDeviceLimit',
      subject: 'Device limits',
      done: 'Successfully updated device limits!!',
    },
    LBSettings: {
      to: 'saveLBsettings',
      subject: 'Leaderboard settings',
      done: 'Successfully updated leaderboard settings!',
    },
    TestimonialForm: {
      fill: { 'Enter Name': 'Asha', 'Enter Designation': 'Baker', 'Testimonial Text': 'Thanks! '.repeat(20) },
      choose: '4 stars',
      send: 'Create & share testimonial',
      to: 'createTestimonial',
      subject: 'Testimonial',
      done: 'Testimonial sent for review.',
    },
    AddNewBanner: {
      params: {
        editBanner: {
          id: 'banner-letter',
          image: '/media/banner-course.webp',
          offering_type: 'external',
          offering: 'https://letter.test',
          spaces: ['space-markets'],
        },
      },
      fill: { 'Enter URL': 'https://letter.test/1' },
      send: 'Update banner',
      to: 'editFeedBannersV2',
      subject: 'Banner',
      done: 'Your Banner has been updated successfully',
    },
  },
  creator: {
    AddCollabNumberScreen: {
      params: {},
      fill: { Name: 'Asha', 'Phone Number': '98765' },
      send: 'Continue',
      to: 'sendOTPCollab',
      subject: 'Collaborator',
      done: 'Collaborator: The code was sent, but the number is not verified',
    },
    Invoice: {
      store: (state) => void (state.invoicing = { ...verifiedInvoicing(), vendor_gst_status: 'failed' }),
      fill: { Email: 'books@example.com' },
      to: 'uploadGSTDetails',
      subject: 'Invoice',
      failed: 'Unable to upload Invoice details.',
      done: 'Invoice: Your GST certificate was uploaded successfully.',
    },
    GSTDetails: {
      store: (state) => void (state.invoicing = {}),
      fill: { 'Email address': 'books@example.com' },
      picture: 'Click to upload GST certificate image',
      to: 'uploadGSTCertificate',
      subject: 'GST certificate',
      done: 'GST certificate: Uploaded, but not sent for verification',
    },
    SendTipScreen: {
      fill: { 'Gift amount': '100' },
      send: 'SEND GIFT',
      to: 'startSendTipPayment',
      subject: 'Gift',
      done: 'Payment cancelled. Your gift was not sent.',
    },
  },
  learning: {
    AddNewCourse: {
      fill: {
        'Course title': 'Gold',
        Description: 'Coins and bonds',
        'Title of Lesson 1': 'Why gold',
        'Description of Lesson 1': 'A short history',
        'Course fee': '499',
      },
      to: 'createCourseV2',
      subject: 'Course',
      done: 'New course created Successfully',
    },
    EditCourse: { to: 'updateCoursev2', subject: 'Course', done: 'Course updated Successfully' },
  },
  offerings: {
    AddChannel: {
      fill: { 'Channel name': 'Closing bell' },
      to: 'createChannel',
      subject: 'Channel',
      done: 'Channel: Successfully added',
    },
    AddGroup: {
      fill: { 'Group name': 'Closing bell' },
      to: 'createGroup',
      subject: 'Group',
      done: 'Group: Successfully added',
    },
    AddWhatsAppGroup: {
      fill: { 'Chat service title': 'Ask the desk', Price: '499' },
      to: 'createAutomationChannel',
      subject: 'WhatsApp chat',
      done: 'Your automated WhatsApp chat request is submitted successfully with us!',
    },
    EditPaidChannel: { to: 'editPaidChannel', subject: 'Channel', done: 'Channel edited successfully' },
    EditPaidGroup: { to: 'editPaidGroup', subject: 'Group', done: 'Group edited successfully' },
    EditWhatsAppGroup: {
      to: 'editAutomationChannel',
      subject: 'WhatsApp group',
      done: 'WhatsApp group: Successfully edited',
    },
    EditChannelNameDescription: { to: 'editChannel', subject: 'Channel', done: 'Successfully updated channel!' },
    EditGroupNameDescription: { to: 'editGroup', subject: 'Group', done: 'Successfully updated group!' },
    SendLockedMessage: {
      params: { channelID: 'group-free', channelType: 'Groups' },
      fill: { 'Teaser text': 'A teaser', 'Unlock price': '99', 'Add locked content': 'The secret' },
      to: 'sendLockedMessage',
      subject: 'Locked message',
      done: 'Locked message sent!',
    },
    EditLockedMessage: {
      to: 'editLockedMessage',
      subject: 'Locked message',
      done: 'Locked message: Edited successfully!',
    },
    LockedMessageComment: {
      fill: { Comment: 'Well put' },
      to: 'submitLockedMessageComment',
      subject: 'Comment',
      failed: 'Unable to add comment. Please try again later',
      done: 'Comment: Added successfully!',
    },
    FreeProduct: {
      fill: { 'Teaser text': 'A gift', 'Add locked content': 'The secret' },
      to: 'addFreeProduct',
      subject: 'Product',
      failed: 'Product: Unable to send locked message. Please try again later!',
      done: 'Product added successfully',
    },
    AddOffer: {
      fill: { 'Coupon code': 'Bell10', 'Discount value': '10' },
      to: 'submitLockedMessageOffer',
      subject: 'Offer',
      done: 'Offer: Added successfully!',
    },
    AddOfferSubscription: {
      fill: { 'Coupon code': 'Bell10', 'Discount value': '10' },
      to: 'submitSubscriptionCourseOffer',
      subject: 'Offer',
      done: 'Offer: Added successfully!',
    },
    SendEmail: {
      fill: { 'Email text': 'File by Friday' },
      to: 'sendEmailToChannel',
      subject: 'Email',
      done: 'Email sent successfully',
    },
  },
  plugins: {
    EventsCreate: {
      fill: {
        'Enter Title': 'Picnic',
        'Enter Description': 'By the lake',
        'Enter Location': 'Pashan',
        'Enter Location Map URL': 'maps.test',
        'Select Date-Time': '2099-03-04T17:05',
        'Enter Price': '499',
      },
      picture,
      to: 'addEvent',
      subject: 'Event',
      done: 'Successfully added the event!',
    },
    CreateNews: {
      params: {
        article: {
          _id: 'news-founders',
          title: 'Founders',
          description: 'Meet',
          link_url: 'a.test',
          spaces: ['space-markets'],
        },
      },
      picture,
      to: 'newsUpdateV2',
      subject: 'Article',
      done: 'Successfully updated the news article!',
    },
    AddOppurtunity: { to: 'jobOppurtunityUpdateV2', subject: 'Job', done: 'Job: Successfully updated' },
    AddExternalProducts: {
      params: {},
      fill: { 'Enter URL': 'letter.test', 'Enter Title': 'Letter' },
      picture,
      to: 'externalProductsCreate',
      subject: 'External product',
      done: 'External product: Successfully added',
    },
    AddExclusiveContent: {
      fill: { 'Enter URL': 'letter.test', 'Enter Title': 'Letter' },
      picture,
      to: 'externalProductsCreate',
      subject: 'Exclusive Content',
      done: 'Exclusive Content: Successfully added',
    },
  },
  services: {
    AddNewServicePersonalInteraction: {
      params: { id: '1v1-tax' },
      to: 'editNewService',
      subject: 'Service',
      done: 'Service updated successfully!',
    },
    AddNewServiceAvailabilityPersonalInteraction: {
      hasNoText: true,
      send: 'SAVE',
      to: 'editNewPersonalInteractionService',
      subject: 'Schedule',
      done: 'Schedule saved successfully!',
    },
  },
  posts: {
    SharePost: {
      send: 'Post',
      to: 'createPostV2',
      subject: 'Post',
      done: 'Post added successfully in Markets space',
    },
    CommunityInteraction: {
      send: 'Post Question',
      to: 'createQuestionV2',
      subject: 'Question',
      done: 'Question added successfully in Markets space',
    },
    CommunityPoll: {
      fill: { Question: 'Which one?', 'Option 1': 'Gold', 'Option 2': 'Bonds' },
      send: 'Post Poll',
      to: 'createPollV2',
      subject: 'Poll',
      done: 'Poll added successfully in Markets space',
    },
    CommunityQuestion: {
      fill: { Question: 'Which is no index?', 'Option 1': 'Gold', 'Option 2': 'Nifty' },
      opener: 'Select the right answer',
      choose: 'Gold',
      send: 'Post Quiz',
      to: 'createQnAV2',
      subject: 'Quiz',
      done: 'Quiz added successfully in Markets space',
    },
  },
  // A second form of a route that offerings have above.
  webinars: {
    EditWhatsAppGroup: {
      params: (state) => ({ type: 'webinar', channelData: ownWebinar(state, 'webinar-budget') }),
      cascades: true,
      to: 'editWebinarDetails',
      subject: 'Webinar',
      done: 'Webinar updated successfully!',
    },
  },
};
