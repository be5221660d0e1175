import type { Navigators } from '../../src/navigation/params';
import { accountVisits, joinVisits, signInVisits } from './account';
import { catalogHomeTabVisits, catalogTabVisits, catalogVisits } from './catalog';
import { chatTabVisits, chatVisits } from './chat';
import { communityHomeTabVisits, communityVisits } from './community';
import { creatorTabVisits, creatorVisits } from './creator';
import { designsSignInVisits, designsVisits } from './designs';
import { learningVisits } from './learning';
import { networkTabVisits, networkVisits } from './network';
import { offeringsVisits } from './offerings';
import { pluginsTabVisits, pluginsVisits } from './plugins';
import { postsTabVisits, postsVisits } from './posts';
import { servicesVisits } from './services';
import { shellHomeTabVisits, shellTabVisits, shellVisits } from './shell';
import type { Visit } from './visit';

/** By navigator and area. Add a visit in its area's file, not here. */
export const tables = {
  signIn: { account: signInVisits, designs: designsSignInVisits },
  join: { account: joinVisits },
  main: {
    account: accountVisits,
    catalog: catalogVisits,
    chat: chatVisits,
    community: communityVisits,
    creator: creatorVisits,
    designs: designsVisits,
    learning: learningVisits,
    network: networkVisits,
    offerings: offeringsVisits,
    plugins: pluginsVisits,
    posts: postsVisits,
    services: servicesVisits,
    shell: shellVisits,
  },
  tabs: {
    catalog: catalogTabVisits,
    chat: chatTabVisits,
    creator: creatorTabVisits,
    network: networkTabVisits,
    plugins: pluginsTabVisits,
    posts: postsTabVisits,
    shell: shellTabVisits,
  },
  homeTabs: { catalog: catalogHomeTabVisits, community: communityHomeTabVisits, shell: shellHomeTabVisits },
} satisfies Record<keyof Navigators, object>;

/** `join` and `homeTabs` exist only in builds that serve several communities and aren't white-label. */
export type Stop = Visit & { navigator: keyof Navigators; area: string; route: string; title: string };

/** Every visit as a flat list. Titles are unique, such as "chat main GroupChat #2". */
export const stops = Object.entries(tables).flatMap(([navigator, areas]) =>
  Object.entries<Record<string, Visit | Visit[]>>(areas).flatMap(([area, routes]) =>
    Object.entries(routes).flatMap(([route, visits]) =>
      [visits].flat().map((visit, index) => {
        const title = `${area} ${navigator} ${route}${index ? ` #${index + 1}` : ''}`;
        return { ...visit, navigator, area, route, title } as Stop;
      }),
    ),
  ),
);
