import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native';

import type { Navigators, RouteName, StackRoutes } from './params';

type Routes = Navigators['main'];

/** Belongs to the app's one navigation container. */
export const navigationRef = createNavigationContainerRef<Routes>();

function dispatch(action: NavigationAction) {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

export const navigate = <K extends keyof StackRoutes>(name: K, params?: StackRoutes[K]) =>
  dispatch(CommonActions.navigate(name, params));

/** Opens the route anew, even where it is the open one. */
export const push = <K extends keyof StackRoutes>(name: K, params?: StackRoutes[K]) =>
  dispatch(StackActions.push(name, params));

/** Puts the route in place of the open one. */
export const replace = <K extends keyof StackRoutes>(name: K, params?: StackRoutes[K]) =>
  dispatch(StackActions.replace(name, params));

/** False where nothing lies beneath. */
export function goBack() {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
}

/** The screen in front; of the home it is the open tab. */
export const currentRoute = (): string | undefined =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;

/** Tells the screen in front from others of its name. */
export const currentRouteKey = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

export type Target = { [K in RouteName]: { name: K; params?: Routes[K] } }[RouteName];

export const target = <K extends RouteName>(name: K, params?: Routes[K]) => ({ name, params }) as Target;

/** Leaves the home, as it stands, and these routes on it. */
export function openOverHome(...targets: Target[]) {
  if (!navigationRef.isReady()) return;
  const home = navigationRef.getRootState()?.routes.find(({ name }) => name === 'Home') ?? { name: 'Home' };
  const routes = [home, ...targets] as PartialState<NavigationState>['routes'];
  dispatch(CommonActions.reset({ index: targets.length, routes }));
}

/** Leaves this route alone, with no way back. */
export const openAlone = (only: Target) => dispatch(CommonActions.reset({ index: 0, routes: [only] }));

/** Names that the backend still sends, and the screen that serves instead. */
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

/** The open screen's navigator is asked first, then those around it. */
function isRegistered(name: string) {
  let state: NavigationState | undefined = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  while (state) {
    if (state.routeNames.includes(name)) return true;
    state = state.routes[state.index]?.state as NavigationState | undefined;
  }
  return false;
}

/** Opens a route whose name came as data; one that the app doesn't have opens nothing. */
export function openByName(text: string, params?: object) {
  const name = Object.hasOwn(servedBy, text) ? servedBy[text] : text;
  if (name === 'Home') openOverHome();
  else if (name && isRegistered(name)) dispatch(CommonActions.navigate(name, params));
}
