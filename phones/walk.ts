import { CommonActions, type NavigationState } from '@react-navigation/native';
import { Platform } from 'react-native';

import '../index';
import { routes } from '@/app/routes/stacks';
import { tabRoutes } from '@/app/routes/tabs';
import { appConfig } from '@/config/app';
import { isMultiCommunity } from '@/config/build';
import type { Navigators } from '@/navigation/params';
import { navigationRef, openByName, openOverHome } from '@/navigation/rootNavigation';
import { joinComm, session } from '@/state/auth/session';
import { logoutUser } from '@/state/auth/signOut';

import { members } from '../e2e/members';
import { type Stop, stops } from '../e2e/visits/all';
import { type FromState, resolve } from '../e2e/visits/visit';
import { clashesIn } from './clashes';
import { pause } from './native/away';
import { nextFrame } from './native/frame';
import {
  backend,
  fill,
  mountApp,
  otp,
  press,
  root,
  savePicture,
  unmountApp,
  until,
  untilShown,
  viewOf,
} from './screen';

type Start = Pick<Stop, 'navigator' | 'as' | 'state'>;

/** The focused route of each navigator, from the root down. */
function focused(state = navigationRef.isReady() ? navigationRef.getRootState() : undefined): string[] {
  const route = state?.routes[state.index];
  return route ? [route.name, ...(route.state ? focused(route.state as NavigationState) : [])] : [];
}

export const untilOn = (route: string) => until(`the route ${route}`, () => focused().includes(route));

/** Stops with the same key share one sign-in. */
function keyOf({ navigator, as = 'creator', state }: Start) {
  const stack = navigator === 'signIn' || navigator === 'join' ? navigator : 'main';
  return `${stack} ${as} ${state ?? ''}`;
}

let current: { key: string; session: unknown } | undefined;

async function startSession({ navigator, as = 'creator', state }: Start) {
  await logoutUser();
  if (!current) mountApp();
  await untilOn('SignInInputNumber');
  backend.reset(state);
  if (navigator === 'signIn') return;
  await fill('Enter number', members[as]);
  await fill('Enter OTP', otp);
  if (isMultiCommunity) await untilOn('JoinCommunity');
  if (navigator === 'join') return;
  if (isMultiCommunity) joinComm(backend.state.community.id);
  await until('the first screen after sign-in', () => navigationRef.getRootState()?.routeNames.includes('Home'));
}

/** Returns to the navigator's first screen. Signs in again only if the member or the state differs. */
export async function startAt(start: Start) {
  const key = keyOf(start);
  if (current?.key !== key || current.session !== session.get()) {
    await startSession(start);
    current = { key, session: session.get() };
  }
  const { routes: stack, routeNames } = navigationRef.getRootState()!;
  if (routeNames.includes('Home')) openOverHome();
  else navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [{ name: stack[0]!.name }] }));
  await until('the first screen', () => navigationRef.getRootState()?.routes.length === 1);
}

type Lazy = { _init?: (payload: unknown) => unknown; _payload?: unknown };

/** Loads a lazy screen ahead, because React shows a Suspense fallback for at least 300 ms. */
async function preload({ navigator, route }: Stop) {
  const { screen } = ({ ...routes, ...tabRoutes }[navigator] as Record<string, { screen: unknown }>)[route]!;
  const { _init, _payload } = screen as Lazy;
  try {
    _init?.(_payload);
  } catch (loading) {
    await loading;
  }
}

const fromBackend = <T>(value: FromState<T>) => resolve(value, backend.state, appConfig.baseURL);

/** How long what moves into view may take. */
const MAX_FRAMES = 100;

async function expectNoClashes() {
  let clashes = clashesIn(viewOf(root.container));
  for (let frames = 0; frames < MAX_FRAMES && clashes.length; frames++) {
    await pause(10);
    nextFrame();
    clashes = clashesIn(viewOf(root.container));
  }
  expect(clashes).toEqual([]);
}

async function visit(stop: Stop) {
  const { navigator, route, endsOn = route } = stop;
  await startAt(stop);
  await preload(stop);
  const via = fromBackend(stop.via);
  const params = fromBackend(stop.params);
  if (via) {
    openByName(via.route, via.params);
    for (const name of via.press) await press(name);
  } else if (navigator === 'tabs' || navigator === 'homeTabs') {
    navigationRef.dispatch(CommonActions.navigate('Home', { screen: route, params }));
  } else if (route === 'Home' || endsOn === 'Feed') {
    // An earlier stop may have left another tab open.
    navigationRef.dispatch(CommonActions.navigate('Home', { screen: 'Feed' }));
    openByName(route, params);
  } else {
    openByName(route, params);
  }
  await untilOn(endsOn);
  const text = fromBackend(stop.shows);
  if (text !== undefined) await untilShown(text);
  await savePicture(`${Platform.OS}/${stop.title}`);
  await expectNoClashes();
}

afterAll(unmountApp);

/** Declares a test. After a failure the app is remounted, so that one fault fails only one test. */
export function phoneTest(title: string, run: () => Promise<void>) {
  it(title, async () => {
    try {
      await run();
    } catch (error) {
      current = undefined;
      throw error;
    }
  });
}

/** Declares a test for each stop in these navigators, ordered to need few sign-ins. */
export function walk(...navigators: (keyof Navigators)[]) {
  const chosen = stops.filter(({ navigator }) => navigators.includes(navigator));
  chosen.sort((a, b) => keyOf(a).localeCompare(keyOf(b)));
  for (const stop of chosen) phoneTest(stop.title, () => visit(stop));
}
