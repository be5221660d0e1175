import { lazy } from 'react';

import { hasDeveloperTools } from '@/config/app';
import type { DesignsRoutes } from '@/navigation/params/designs';

import type { Rows } from '../RouteStack';

const frame = { screen: lazy(() => import('@/screens/designs/SampleFrame')) };

const rows = { SampleDesigns: frame, SampleDesign: frame } satisfies Rows<DesignsRoutes>;

/** Registered only in builds that have the developer page. */
export const designsRoutes = (hasDeveloperTools ? rows : {}) as typeof rows;
