import { lazy } from 'react';

import type { PluginsRoutes, PluginsTabs } from '@/navigation/params/plugins';

import type { Rows } from '../RouteStack';

const DevaDave = lazy(() => import('@/screens/plugins/tools/DevaDave'));

export const pluginsRoutes = {
  EventsList: { screen: lazy(() => import('@/screens/plugins/events/EventsList')) },
  SingleEvent: { screen: lazy(() => import('@/screens/plugins/events/SingleEvent')) },
  EventsCreate: { screen: lazy(() => import('@/screens/plugins/events/EventsCreate')) },

  NewsPages: { screen: lazy(() => import('@/screens/plugins/news/NewsPages')) },
  CreateNews: { screen: lazy(() => import('@/screens/plugins/news/CreateNews')) },
  Listings: { screen: lazy(() => import('@/screens/plugins/news/Listings')) },

  ListOppurtunities: { screen: lazy(() => import('@/screens/plugins/jobs/ListOppurtunities')) },
  OppurtunityView: { screen: lazy(() => import('@/screens/plugins/jobs/OppurtunityView')) },
  AddOppurtunity: { screen: lazy(() => import('@/screens/plugins/jobs/AddOppurtunity')) },

  AddExternalProducts: { screen: lazy(() => import('@/screens/plugins/externalOfferings/AddExternalProducts')) },
  AddExclusiveContent: { screen: lazy(() => import('@/screens/plugins/externalOfferings/AddExclusiveContent')) },

  RavOvuro: { screen: lazy(() => import('@/screens/plugins/forum/RavOvuro')) },

  PoSCalculator: { screen: lazy(() => import('@/screens/plugins/tools/PoSCalculator')) },
  DevaDaveWebView: { screen: DevaDave },
} satisfies Rows<PluginsRoutes>;

export const pluginsTabs = {
  Tools: { screen: lazy(() => import('@/screens/plugins/tools/Tools')) },
  Money: { screen: lazy(() => import('@/screens/plugins/tools/Money')) },
  DevaDave: { screen: DevaDave },
} satisfies Rows<PluginsTabs>;
