import type { OfferingsRoutes } from '../../src/navigation/params/offerings';
import type { Visits } from './visit';

export const offeringsVisits = {} satisfies Visits<OfferingsRoutes>;
