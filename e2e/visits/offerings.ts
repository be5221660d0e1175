import { groupById } from '../../sample-backend/offerings/groupRecords';
import type { OfferingsRoutes } from '../../src/navigation/params/offerings';
import { namedChat, ownWebinar } from '../helpers/editors';
import type { Visits } from './visit';

export const offeringsVisits = {
  AddChannel: { shows: 'Launch paid Channel' },
  AddGroup: { shows: 'Launch paid Group' },
  AddWhatsAppGroup: [
    { params: { type: 'whatsapp_chat' }, shows: 'Chat prefix' },
    { params: { type: 'webinar' }, state: 'eventToggles', shows: 'only premium members for free' },
  ],
  EditPaidChannel: { params: { channelID: 'channel-bought' }, shows: '₹699 for 45 days subscription' },
  EditPaidGroup: { params: { channelID: 'group-bought' }, shows: '₹499 for one time' },
  EditWhatsAppGroup: [
    { params: (state) => ({ channelData: groupById(state, 'group-swing') }), shows: '₹4999 for one time' },
    {
      params: (state) => ({ type: 'webinar', channelData: ownWebinar(state, 'webinar-budget') }),
      shows: 'Perk 3',
    },
  ],
  EditChannelNameDescription: {
    params: (state) => namedChat(state, 'channel-public', { c_paid_flag: true, c_m_price: 499, c_free_a_d: 7 }),
    shows: 'Trial period',
  },
  EditGroupNameDescription: { params: (state) => namedChat(state, 'group-free'), shows: 'Investors lounge' },
  AutomationGroupSingleDetailedPage: [
    { params: { channelID: 'group-results' }, shows: 'Manage group' },
    { params: { channelID: 'group-retire' }, shows: 'Waiting to publish' },
    { as: 'reader', params: { refCode: 'swing' }, shows: 'Subscription Plans' },
    { as: 'reader', params: { refCode: 'results' }, shows: 'Your Telegram joining details' },
  ],
  WebinarSingleDetailedPage: [
    { params: { id: 'webinar-budget' }, shows: 'Manage Webinar' },
    { as: 'reader', params: { refCode: 'budget' }, shows: 'BUY NOW' },
    { as: 'reader', params: { refCode: 'index-funds' }, shows: 'Recordings' },
  ],
  GroupsFilters: [
    { params: { type: 'created' }, shows: 'Tax desk' },
    { as: 'reader', params: { type: 'purchase' }, shows: 'Tax desk' },
  ],

  GroupCreationSuccess: {
    params: { type: 'telegram_channel', channelID: 'group-swing' },
    shows: 'automated Telegram channel',
  },
  WebinarCreationSuccess: { params: { type: 'webinar', channelID: 'webinar-budget' }, shows: 'VIEW MY WEBINAR' },
  ManageChannelSubscription: { as: 'reader', params: { refCode: 'channel-bought' }, shows: 'Next bill date' },
  ManageGroupSubscription: { as: 'reader', params: { refCode: 'group-bought' }, shows: 'LEAVE GROUP' },

  SingleLockedMessage: [
    { params: { messageID: 'locked-picks' }, shows: 'EARLYBIRD' },
    { as: 'reader', params: { refCode: 'picks' }, shows: 'UNLOCK FOR ₹999' },
    { as: 'reader', params: { refCode: 'portfolio-review' }, shows: 'Rebalancing.pdf' },
    { as: 'reader', params: { refCode: 'budget-notes' }, shows: 'You can not purchase' },
  ],
  SendLockedMessage: [
    { params: (state) => ({ commID: state.community.id }), shows: 'Unlock price' },
    { params: { channelID: 'group-free', channelType: 'Groups', to: 'Investors lounge' }, shows: 'Investors lounge' },
  ],
  EditLockedMessage: { params: { messageID: 'locked-portfolio-review' }, shows: 'Portfolio sheet.pdf' },
  LockedMessageComment: { params: { lockedMessageID: 'locked-picks' }, shows: 'Please enter comment' },
  FreeProduct: [{ shows: 'Upload teaser image' }, { params: { ref_code: 'starter-kit' }, shows: 'starter-kit.pdf' }],
  SingleFreeProduct: { params: { ref_code: 'starter-kit' }, shows: 'One step a week' },

  OfferDashboard: [
    {
      params: { channelID: 'group-swing', channelType: 'ZovePay', url: 'https://offers.example/g/swing' },
      shows: 'SWING25',
    },
    { params: { channelID: 'group-bought', channelType: 'ZovePaidGroup' }, shows: 'No offers launched yet!' },
  ],
  AddOffer: { params: { lockedMessageID: 'locked-picks', currentPrice: 999 }, shows: 'Offer Type' },
  AddOfferSubscription: [
    { params: { channelID: 'course-options', channelType: 'course', offeringPrice: 4999 }, shows: 'Discount Type' },
    {
      params: ({ offers }) => ({
        channelID: 'group-swing',
        channelType: 'automation',
        editOffer: true,
        initialOffer: offers['group-swing']![0],
      }),
      shows: '1 week',
    },
  ],
  AddToPackage: {
    params: { offeringId: 'course-options', offeringType: 'Course', shipIds: ['ship-year'] },
    shows: 'First steps',
  },
  PackageDetails: { params: { refCode: 'year' }, shows: 'What you get' },
  SendEmail: { params: { channelID: 'group-tax-desk', type: 'whatsapp_group' }, shows: 'current active subscribers' },
} satisfies Visits<OfferingsRoutes>;
