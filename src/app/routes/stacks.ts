import type { Navigators } from '@/navigation/params';

import type { Rows } from '../RouteStack';
import { accountRoutes, joinRoutes, signInRoutes } from './account';
import { catalogRoutes } from './catalog';
import { chatRoutes } from './chat';
import { communityRoutes } from './community';
import { creatorRoutes } from './creator';
import { designsRoutes } from './designs';
import { learningRoutes } from './learning';
import { networkRoutes } from './network';
import { offeringsRoutes } from './offerings';
import { pluginsRoutes } from './plugins';
import { postsRoutes } from './posts';
import { servicesRoutes } from './services';
import { shellRoutes } from './shell';

/** The route table of each stack. Add a route in its area's file, not here. */
export const routes = {
  signIn: { ...signInRoutes, ...designsRoutes },
  join: joinRoutes,
  main: {
    ...accountRoutes,
    ...catalogRoutes,
    ...chatRoutes,
    ...communityRoutes,
    ...creatorRoutes,
    ...designsRoutes,
    ...learningRoutes,
    ...networkRoutes,
    ...offeringsRoutes,
    ...pluginsRoutes,
    ...postsRoutes,
    ...servicesRoutes,
    ...shellRoutes,
  },
} satisfies { [N in 'signIn' | 'join' | 'main']: Rows<Navigators[N]> };
