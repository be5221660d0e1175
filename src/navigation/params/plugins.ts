import type { LinkedOffering } from './links';

export type PluginsRoutes = {
  EventsList: undefined;
  SingleEvent: LinkedOffering<'itemId'> | undefined;
  EventsCreate: undefined;

  NewsPages: undefined;
  CreateNews: undefined;
  Listings: { name?: 'Banners' | 'News Listing' } | undefined;

  ListOppurtunities: undefined;
  OppurtunityView: undefined;
  AddOppurtunity: undefined;

  AddExternalProducts: undefined;
  AddExclusiveContent: undefined;

  RavOvuro: undefined;

  PoSCalculator: undefined;
  DevaDaveWebView: { domain?: string; redirection_path?: string } | undefined;
};

export type PluginsTabs = {
  Tools: { tabname?: string } | undefined;
  Money: undefined;
  DevaDave: { domain?: string } | undefined;
};
