// The mounted app: what it shows, what went wrong, and waiting for it.
import { format } from 'node:util';

import { act, createElement, type ErrorInfo } from 'react';
import { AppRegistry, Platform, StyleSheet } from 'react-native';
import { createRoot, type TestInstance } from 'test-renderer';

import type { SampleBackend } from '../sample-backend/server';
import { pause } from './native/away';
import { send } from './native/components';
import { nextFrame } from './native/frame';
import { focus, onlyClosesKeyboard } from './native/keyboard';
import { type NativeView, placeOf } from './native/layout';
import { moves } from './native/moves';
import { isNetworkBusy } from './native/network';
import { pictureOf } from './native/picture';
import { endOf, swipe } from './native/scrolling';
import { lookAt } from './native/sight';

declare const outside: {
  backend: SampleBackend;
  otp: string;
  savePicture?: (name: string, pageWith: (icons: string) => string) => Promise<void>;
};
export const { backend, otp } = outside;

/** Saves what the app shows, if `PICTURES` names a folder. */
export const savePicture = async (name: string) =>
  outside.savePicture?.(name, (icons) => pictureOf(viewOf(root.container), icons));

const faults = new Set<string>();
const brief = (...values: unknown[]) =>
  format(...values)
    .split('\n')
    .slice(0, 8)
    .join('\n');

const report = (cause: string) => (error: unknown, info: ErrorInfo) =>
  void faults.add(`${cause}: ${brief(error)}\n  rendered in:${brief(info.componentStack)}`);

export const root = createRoot({
  textComponentTypes: ['Text', 'RCTText', 'TextInput', 'RNSVGText', 'RNSVGTSpan'],
  publicTextComponentTypes: ['Text'],
  onCaughtError: report('An error boundary caught'),
  onUncaughtError: report('Rendering threw'),
});

let mounts = 0;

/** Mounts the component that index.ts registered, replacing an earlier instance. */
export function mountApp() {
  // React schedules its own work, as on a phone.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  console.error = (...values) => void faults.add(`console.error: ${brief(...values)}`);
  const [, getApp] = jest.mocked(AppRegistry.registerComponent).mock.calls.at(-1)!;
  root.render(createElement(getApp(), { key: ++mounts }));
}

export async function unmountApp() {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  await act(async () => root.unmount());
}

/** The native view behind an element. */
export const viewOf = (node: TestInstance) => (node as unknown as { instance: NativeView }).instance;

const isElement = (child: TestInstance | string) => typeof child !== 'string';

/** The host elements in view: not those of covered screens or inactive tabs. */
export function visible(node = root.container, found: TestInstance[] = []) {
  if (node.type === 'RNSScreen' && node.props.activityState === 0) return found;
  found.push(node);
  const children = node.children.filter(isElement);
  for (const child of node.type === 'RNSScreenStack' ? children.slice(-1) : children) visible(child, found);
  return found;
}

const contentOf = (node: TestInstance | string): string =>
  isElement(node) ? node.children.map(contentOf).join('') : node;

/** Icons are characters of the private use area. */
export const textOf = (node: TestInstance) => contentOf(node).replace(/\p{Co}/gu, '');

const NAMES = ['accessibilityLabel', 'aria-label', 'placeholder', 'value', 'defaultValue'];

const texts = () =>
  visible()
    .flatMap((node) => [node.type === 'Text' && textOf(node), ...NAMES.map((name) => node.props[name])])
    .filter((text): text is string => typeof text === 'string' && /\w/.test(text));

export const isShown = (wanted: string) => texts().some((text) => text.includes(wanted));

/** Where a text in sight begins, counted from the top of the screen. */
export function heightOf(text: string) {
  const found = lookAt(viewOf(root.container)).find((seen) => seen.kind === 'text' && seen.text.startsWith(text));
  return found && placeOf(found.view).y;
}

const scrollsVertically = ({ type, props }: TestInstance) => type === 'RCTScrollView' && !props.horizontal;

function isInScrollView({ parent }: TestInstance): boolean {
  return !!parent && parent.type !== 'Modal' && (scrollsVertically(parent) || isInScrollView(parent));
}

function inspect(node: TestInstance) {
  const { type, props } = node;
  // React Native's own check needs a context that the preset's ScrollView doesn't provide.
  if (scrollsVertically(node) && !props.nestedScrollEnabled && isInScrollView(node)) {
    faults.add(`A vertical list is inside a vertical scroll view. It starts with "${contentOf(node).slice(0, 60)}"`);
  }
  // Android throws when it attaches a root for gestures before their module exists.
  if (type === 'RNGestureHandlerRootView' && props.moduleId === undefined) faults.add('Gestures have no module');
  // In Android's dark mode the default colours are light, and unreadable on the app's white.
  if (type === 'TextInput') {
    const name = props.placeholder ?? props.accessibilityLabel;
    if (!StyleSheet.flatten(props.style)?.color) faults.add(`The field "${name}" has no text colour`);
    if (props.placeholder && !props.placeholderTextColor) faults.add(`The field "${name}" has no placeholder colour`);
    // iPhones paint the cursor in the selection's colour.
    const { selectionColor, cursorColor } = props;
    if (Platform.OS === 'ios' && selectionColor && cursorColor && selectionColor !== cursorColor) {
      faults.add(`The cursor of the field "${name}" has the colour of a selection`);
    }
  }
}

const loaded = new WeakSet<object>();

/** Loads a new web page. Returns false if there is none. */
function load(node: TestInstance) {
  if (node.type !== 'RNCWebView' || loaded.has(node)) return false;
  loaded.add(node);
  return send(viewOf(node), 'onLoadingFinish', { url: node.props.newSource.uri });
}

function throwFaults() {
  const found = [...faults, ...moves, ...backend.unknown.splice(0)];
  faults.clear();
  moves.clear();
  if (found.length) throw new Error(found.join('\n\n'));
}

// Waits count turns of the event loop, not time, so a slow machine can't make them expire.
const TURN_MS = 10;
const IDLE_TURNS = 3;
const MAX_TURNS = 500;

/** Waits until the condition holds and the app is idle. Throws as soon as the app has a fault. */
export async function until(what: string, condition: () => unknown) {
  for (let turns = 0, idle = 0; turns < MAX_TURNS; turns += isNetworkBusy() ? 0.1 : 1) {
    await pause(TURN_MS);
    const hasChanged = nextFrame();
    const nodes = visible();
    const hasNewPages = nodes.filter(load).length > 0;
    nodes.forEach(inspect);
    throwFaults();
    idle = hasChanged || hasNewPages || isNetworkBusy() || !condition() ? 0 : idle + 1;
    if (idle === IDLE_TURNS) return;
  }
  const problem = condition() ? 'The app never became idle after' : 'Gave up waiting for';
  throw new Error(`${problem} ${what}. On screen: ${[...new Set(texts())].join(' | ').slice(0, 1500)}`);
}

export const untilShown = (text: string) => until(`the text "${text}"`, () => isShown(text));

/** Types into a field, named by its label or placeholder. */
export async function fill(name: string, text: string) {
  const find = () =>
    visible().findLast(
      ({ props }) => props.onChangeText && [props.placeholder, props.accessibilityLabel].includes(name),
    );
  await until(`the field "${name}"`, find);
  focus(viewOf(find()!));
  find()!.props.onChangeText(text);
}

const CHOICES = /^(switch|checkbox)$/;

/** Adds a letter to the first field or, if there is none, changes the first switch or box. */
export async function changeFirst() {
  const isOpen = ({ props }: TestInstance) => !props.disabled && props.editable !== false;
  const find = () =>
    visible().find((node) => node.props.onChangeText && isOpen(node)) ??
    visible().find((node) => CHOICES.test(node.props.role ?? node.props.accessibilityRole) && isOpen(node));
  await until('a field or switch', find);
  const { onChangeText, onValueChange, onChange, onClick, value = '' } = find()!.props;
  if (onChangeText) onChangeText(`${value}1`);
  else if (onValueChange) onValueChange(!value);
  else if (onChange) onChange({ nativeEvent: { value: !value } });
  else onClick({ nativeEvent: {} });
}

export async function press(name: string) {
  const find = () =>
    visible().findLast(
      (node) =>
        node.props.onClick && [node.props.accessibilityLabel, node.props['aria-label'], textOf(node)].includes(name),
    );
  await until(`the button "${name}"`, find);
  if (onlyClosesKeyboard(viewOf(find()!))) faults.add(`The first press on "${name}" only closes the keyboard`);
  find()!.props.onClick({ nativeEvent: {} });
}

/** Scrolls the longest list or page in view with a finger, downwards if `distance` is positive. */
export async function swipeBy(distance: number) {
  const pages = visible().filter(scrollsVertically).map(viewOf);
  swipe(pages.sort((a, b) => endOf(b) - endOf(a))[0]!, distance);
  await until('the end of the swipe', () => true);
}

const MAX_SWIPES = 40;

/** Scrolls down until the condition holds. */
export async function swipeUntil(what: string, condition: () => unknown) {
  for (let swipes = 0; !condition(); swipes++) {
    if (swipes === MAX_SWIPES) throw new Error(`Gave up scrolling to ${what}`);
    await swipeBy(300);
  }
}

export const pullDown = () =>
  visible()
    .findLast(({ props }) => props.refreshControl)!
    .props.refreshControl.props.onRefresh();
