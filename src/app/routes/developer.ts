import { lazy } from 'react';

import { hasDeveloperTools } from '@/config/app';

const page = { screen: lazy(() => import('@/app/developer/NetworkLog')) };

/** Routes to the developer page. Other builds don't register them, so that no link or push can open it. */
export const developerRoutes = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(hasDeveloperTools ? names.map((name) => [name, page]) : []) as Record<Name, typeof page>;
