import type { NetworkRoutes, NetworkTabs } from '../../src/navigation/params/network';
import type { Visits } from './visit';

export const networkVisits = {} satisfies Visits<NetworkRoutes>;

export const networkTabVisits = {} satisfies Visits<NetworkTabs>;
