import type { PluginsRoutes, PluginsTabs } from '../../src/navigation/params/plugins';
import type { Visits } from './visit';

export const pluginsVisits = {
  EventsList: [{ shows: 'Members meet in Pune' }, { as: 'reader', shows: 'Register' }],
  SingleEvent: [
    { params: { itemId: 'event-pune' }, shows: 'Price: ₹ 499' },
    { as: 'reader', params: { refCode: 'sinhagad' }, shows: 'Request to join' },
  ],
  EventsCreate: [
    { shows: 'Add an Event' },
    { state: 'eventToggles', params: ({ events }) => ({ currentItem: events[2] }), shows: 'Enter Form Link' },
  ],

  NewsPages: { shows: 'Central bank holds rates' },
  CreateNews: { shows: 'Select feeds to post on' },
  Listings: [
    { params: { name: 'Banners' }, shows: 'Delete Banner 1' },
    { params: { name: 'News Listing' }, shows: 'Central bank holds rates' },
  ],

  ListOppurtunities: { shows: '₹ 1,50,000 / month' },
  OppurtunityView: { as: 'reader', params: { item: { _id: 'job-analyst' } }, shows: 'Apply Now' },
  AddOppurtunity: { params: ({ jobs }) => ({ currentItem: jobs[0] }), shows: 'Valuation' },

  AddExternalProducts: { params: { item: { _id: 'external-book', title: 'A book' } }, shows: 'Edit External product' },
  AddExclusiveContent: { shows: 'Add Exclusive Content' },

  RavOvuro: { as: 'reader', shows: 'more than one index fund' },

  PoSCalculator: { as: 'reader', shows: 'Pyramid-7' },
  DevaDaveWebView: { as: 'reader', shows: 'Failed to open devadave' },
} satisfies Visits<PluginsRoutes>;

export const pluginsTabVisits = {
  Tools: [
    { as: 'reader', state: 'club', shows: 'to unlock the Davozuv' },
    { as: 'paying', state: 'club', shows: 'SIP planner' },
  ],
  Money: [
    { as: 'reader', state: 'club', shows: 'Browse gift cards' },
    { as: 'paying', state: 'club', shows: 'Fixed deposits' },
  ],
  DevaDave: { state: 'everyTab', shows: 'Failed to open devadave' },
} satisfies Visits<PluginsTabs>;
