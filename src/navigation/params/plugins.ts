import type { CommunityEventRecord } from '@/api/community/events';
import type { ExternalOfferingRecord } from '@/api/community/externalOfferings';
import type { JobOpportunityRecord } from '@/api/community/jobs';
import type { NewsItemRecord } from '@/api/community/news';

import type { LinkedOffering } from './links';

export type PluginsRoutes = {
  EventsList: undefined;
  SingleEvent: (LinkedOffering<'itemId'> & { isEventExpired?: boolean }) | undefined;
  EventsCreate: { currentItem?: Partial<CommunityEventRecord> } | undefined;

  NewsPages: undefined;
  CreateNews: { article?: Partial<NewsItemRecord> } | undefined;
  Listings: { name?: 'Banners' | 'News Listing' } | undefined;

  ListOppurtunities: undefined;
  OppurtunityView: { item?: Partial<JobOpportunityRecord> } | undefined;
  AddOppurtunity: { currentItem?: Partial<JobOpportunityRecord> } | undefined;

  AddExternalProducts: { item?: Partial<ExternalOfferingRecord> } | undefined;
  AddExclusiveContent: { item?: Partial<ExternalOfferingRecord> } | undefined;

  RavOvuro: undefined;

  PoSCalculator: undefined;
  DevaDaveWebView: { domain?: string; redirection_path?: string } | undefined;
};

export type PluginsTabs = {
  Tools: { tabname?: string } | undefined;
  Money: undefined;
  DevaDave: { domain?: string } | undefined;
};
