import type { DesignsRoutes } from '../../src/navigation/params/designs';
import type { Visits } from './visit';

export const designsVisits = {} satisfies Visits<DesignsRoutes>;
