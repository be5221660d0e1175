import type { AccountRoutes, JoinRoutes, SignInRoutes } from './account';
import type { CatalogHomeTabs, CatalogRoutes, CatalogTabs } from './catalog';
import type { ChatRoutes, ChatTabs } from './chat';
import type { CommunityHomeTabs, CommunityRoutes } from './community';
import type { CreatorRoutes, CreatorTabs } from './creator';
import type { DesignsRoutes } from './designs';
import type { LearningRoutes } from './learning';
import type { NetworkRoutes, NetworkTabs } from './network';
import type { OfferingsRoutes } from './offerings';
import type { PluginsRoutes, PluginsTabs } from './plugins';
import type { PostsRoutes, PostsTabs } from './posts';
import type { ServicesRoutes } from './services';
import type { ShellHomeTabs, ShellRoutes, ShellTabs } from './shell';

/** Every route with its params, by navigator. Params are always optional. */
export type Navigators = {
  signIn: SignInRoutes & DesignsRoutes;
  join: JoinRoutes;
  main: AccountRoutes &
    CatalogRoutes &
    ChatRoutes &
    CommunityRoutes &
    CreatorRoutes &
    DesignsRoutes &
    LearningRoutes &
    NetworkRoutes &
    OfferingsRoutes &
    PluginsRoutes &
    PostsRoutes &
    ServicesRoutes &
    ShellRoutes;
  tabs: CatalogTabs & ChatTabs & CreatorTabs & NetworkTabs & PluginsTabs & PostsTabs & ShellTabs;
  homeTabs: CatalogHomeTabs & CommunityHomeTabs & ShellHomeTabs;
};

/** A route of the main (signed-in) stack. */
export type RouteName = keyof Navigators['main'];

/** The routes of all stacks, including sign-in and join. */
export type StackRoutes = Navigators['main'] & Navigators['signIn'] & Navigators['join'];

export type ScreenProps<K extends keyof StackRoutes> = { route: { params: StackRoutes[K] } };
