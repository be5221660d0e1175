import type { CatalogHomeTabs, CatalogRoutes, CatalogTabs } from '../../src/navigation/params/catalog';
import type { Visits } from './visit';

export const catalogVisits = {
  RedeemedFreeProducts: { as: 'reader', shows: 'The starter kit' },
} satisfies Visits<CatalogRoutes>;

export const catalogTabVisits = {} satisfies Visits<CatalogTabs>;

export const catalogHomeTabVisits = {} satisfies Visits<CatalogHomeTabs>;
