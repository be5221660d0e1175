import type { routes } from '@/app/routes/stacks';
import type { tabRoutes } from '@/app/routes/tabs';

import type { tables } from '../e2e/visits/all';

type Routes = typeof routes & typeof tabRoutes;
type Visited<Areas> = { [Area in keyof Areas]: keyof Areas[Area] }[keyof Areas];
type Unvisited = { [N in keyof Routes]: Exclude<keyof Routes[N], Visited<(typeof tables)[N]>> }[keyof Routes];

/** If this doesn't compile, add a row for the route that the error names to `e2e/visits/<area>.ts`. */
export const routesWithoutVisit: Record<Unvisited, 'needs a row in e2e/visits'> = {};
