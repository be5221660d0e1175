import type { PluginsRoutes, PluginsTabs } from '@/navigation/params/plugins';

import { comingSoon } from '../comingSoon';
import type { Rows } from '../RouteStack';

export const pluginsRoutes = {
  EventsList: { screen: comingSoon('Events') },
  SingleEvent: { screen: comingSoon('Event') },
  EventsCreate: { screen: comingSoon('New event') },

  NewsPages: { screen: comingSoon('News') },
  CreateNews: { screen: comingSoon('Write news') },
  Listings: { screen: comingSoon('Listings') },

  ListOppurtunities: { screen: comingSoon('Jobs') },
  OppurtunityView: { screen: comingSoon('Job') },
  AddOppurtunity: { screen: comingSoon('New job') },

  AddExternalProducts: { screen: comingSoon('External products') },
  AddExclusiveContent: { screen: comingSoon('Exclusive content') },

  RavOvuro: { screen: comingSoon('Forum') },

  PoSCalculator: { screen: comingSoon('Calculator') },
  DevaDaveWebView: { screen: comingSoon('Coaching') },
} satisfies Rows<PluginsRoutes>;

export const pluginsTabs = {
  Tools: { screen: comingSoon('Tools') },
  Money: { screen: comingSoon('Money') },
  DevaDave: { screen: comingSoon('Coaching') },
} satisfies Rows<PluginsTabs>;
