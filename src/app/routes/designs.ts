import type { DesignsRoutes } from '@/navigation/params/designs';

import type { Rows } from '../RouteStack';

export const designsRoutes = {} satisfies Rows<DesignsRoutes>;
