import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native';

import { isMultiCommunity } from '@/config/build';
import { differs } from '@/lib/differs';

import type { Navigators, RouteName, StackRoutes } from './params';
import { leadsToOthers } from './params/community';
import { isSampleRoute } from './params/designs';

type Routes = Navigators['main'];

/** Ref of the app's only navigation container. */
export const navigationRef = createNavigationContainerRef<Routes>();

function dispatch(action: NavigationAction) {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

export const navigate = <K extends keyof StackRoutes>(name: K, params?: StackRoutes[K]) =>
  dispatch(CommonActions.navigate(name, params));

/** Pushes a new instance, even if the route is already focused. A double press pushes only one. */
export function push<K extends keyof StackRoutes>(name: K, params?: StackRoutes[K]) {
  const focused = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  if (focused?.name !== name || differs<unknown>(focused.params, params)) dispatch(StackActions.push(name, params));
}

/** Replaces the focused route. */
export const replace = <K extends keyof StackRoutes>(name: K, params?: StackRoutes[K]) =>
  dispatch(StackActions.replace(name, params));

/** Goes back to this route, or replaces the focused route with it if it isn't in the stack. */
export const popTo = (name: keyof StackRoutes) => dispatch(StackActions.popTo(name));

/** Returns false if there is no screen to go back to. */
export function goBack() {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
}

/** Passes params to the nearest screen `name` in the stack, and closes the focused one. */
export function returnTo<K extends keyof StackRoutes>(name: K, params: StackRoutes[K] & object) {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const opener = state?.routes.findLast((route) => route.name === name);
  if (opener) dispatch({ ...CommonActions.setParams(params), source: opener.key, target: state?.key });
  goBack();
}

/** The focused route's name; on the home, the active tab's. */
export const currentRoute = (): string | undefined =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;

/** The focused route's key, which is unique among routes of the same name. */
export const currentRouteKey = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

/** The focused route's params. */
export const currentParams = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.params : undefined);

export type Target = { [K in RouteName]: { name: K; params?: Routes[K] } }[RouteName];

export const target = <K extends RouteName>(name: K, params?: Routes[K]) => ({ name, params }) as Target;

/** Resets the stack to the home, keeping its state, with these routes on top. */
export function openOverHome(...targets: Target[]) {
  if (!navigationRef.isReady()) return;
  const home = navigationRef.getRootState()?.routes.find(({ name }) => name === 'Home') ?? { name: 'Home' };
  const routes = [home, ...targets] as PartialState<NavigationState>['routes'];
  dispatch(CommonActions.reset({ index: targets.length, routes }));
}

/** Resets the stack to just this route. */
export const openAlone = (only: Target) => dispatch(CommonActions.reset({ index: 0, routes: [only] }));

/** Legacy route names that the backend still sends, and their replacements. */
const servedBy: Record<string, RouteName> = {
  AskOneVOneQuestionScreen: 'AskQuestion',
  AutomationChatSingleDetailedPage: 'AutomationGroupSingleDetailedPage',
  InvoiceScreen: 'Invoice',
  Events: 'EventsList',
  Search: 'Home',
  ListsPurchasedLockedMessages: 'LockedMessagesPurchases',
  ListsWebinarsPurchased: 'WebinarPurchases',
  ListsCoursesPurchased: 'CoursePurchases',
  ListsCreatedLockedMessages: 'LockedMessagesOfferings',
  ListsWebinarsCreated: 'EventsScreen',
  ListsCoursesCreated: 'CourseOfferings',
};

/** Checks every navigator from the root down to the focused screen. */
function isRegistered(name: string) {
  let state: NavigationState | undefined = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  while (state) {
    if (state.routeNames.includes(name)) return true;
    state = state.routes[state.index]?.state as NavigationState | undefined;
  }
  return false;
}

/** Opens a route by its name. Returns false for an unknown name or a sample design. */
export function openByName(text: string, params?: object) {
  const name = Object.hasOwn(servedBy, text) ? servedBy[text] : text;
  if (name === 'Home') openOverHome();
  else if (name && isRegistered(name) && !isSampleRoute(name)) dispatch(CommonActions.navigate(name, params));
  else return false;
  return true;
}

/** Opens a route that the backend names. Only a build for several communities can enter another one. */
export const openSentRoute = (name: string) => (isMultiCommunity || !leadsToOthers(name)) && openByName(name);
