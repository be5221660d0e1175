import type { LearningRoutes } from '../../src/navigation/params/learning';
import type { Visits } from './visit';

export const learningVisits = {} satisfies Visits<LearningRoutes>;
