import type { ServicesRoutes } from '../../src/navigation/params/services';
import type { Visits } from './visit';

export const servicesVisits = {} satisfies Visits<ServicesRoutes>;
