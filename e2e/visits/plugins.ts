import type { PluginsRoutes, PluginsTabs } from '../../src/navigation/params/plugins';
import type { Visits } from './visit';

export const pluginsVisits = {} satisfies Visits<PluginsRoutes>;

export const pluginsTabVisits = {} satisfies Visits<PluginsTabs>;
