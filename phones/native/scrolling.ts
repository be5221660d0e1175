// Scroll views: their offsets, animated scrolls, a finger's momentum, and the anchor that keeps what is read in place.
import { Platform } from 'react-native';

import { type Component, send, viewOf } from './components';
import {
  beforeLayout,
  childrenOf,
  frameOf,
  isCovered,
  isMounted,
  isScrollView,
  layOut,
  type NativeView,
  offsets,
  viewsOf,
} from './layout';

const ScrollView = jest.requireMock('react-native/Libraries/Components/ScrollView/ScrollView').default;

const ANIMATION_MS = 250;

/** A scroll under way. A finger's drag goes on with its momentum. */
type Movement = { by: 'app' | 'finger' | 'momentum'; from: number; to: number; start: number };
const movements = new Map<NativeView, Movement>();
const moved = new Set<NativeView>();

const contentOf = (scroll: NativeView) => childrenOf(scroll).findLast(({ type }) => type === 'View');
const sizeOf = (view: NativeView | undefined) => (view ? frameOf(view) : { width: 0, height: 0 });
const along = ({ props }: NativeView, size: { width: number; height: number }) =>
  props.horizontal ? size.width : size.height;

const offsetOf = (scroll: NativeView) => offsets.get(scroll) ?? 0;
export const endOf = (scroll: NativeView) =>
  Math.max(0, along(scroll, sizeOf(contentOf(scroll))) - along(scroll, sizeOf(scroll)));

function setOffset(scroll: NativeView, wanted: number) {
  const offset = Math.max(0, Math.min(wanted, endOf(scroll)));
  if (offset === offsetOf(scroll)) return;
  offsets.set(scroll, offset);
  moved.add(scroll);
}

function stateOf(scroll: NativeView) {
  const offset = offsetOf(scroll);
  const { width, height } = sizeOf(contentOf(scroll));
  const frame = sizeOf(scroll);
  return {
    contentOffset: scroll.props.horizontal ? { x: offset, y: 0 } : { x: 0, y: offset },
    contentSize: { width, height },
    layoutMeasurement: { width: frame.width, height: frame.height },
    contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
    velocity: { x: 0, y: 0 },
    zoomScale: 1,
  };
}

const begin = (scroll: NativeView, by: Movement['by'], to: number) =>
  void movements.set(scroll, { by, from: offsetOf(scroll), to, start: Date.now() });

function scrollTo(scroll: NativeView | undefined, to: number, isAnimated: boolean) {
  layOut();
  if (!isMounted(scroll)) return;
  movements.delete(scroll);
  if (isAnimated) begin(scroll, 'app', to);
  else setOffset(scroll, to);
}

type Place = { x?: number; y?: number; animated?: boolean };
Object.assign(ScrollView.prototype, {
  scrollTo(this: Component, place: Place | number = {}, x?: number, animated?: boolean) {
    const to = typeof place === 'object' ? place : { y: place, x, animated };
    scrollTo(viewOf(this), (this.props?.horizontal ? to.x : to.y) ?? 0, to.animated !== false);
  },
  scrollToEnd(this: Component, { animated = true } = {}) {
    const scroll = viewOf(this);
    if (scroll) scrollTo(scroll, (layOut(), endOf(scroll)), animated);
  },
  getScrollableNode(this: Component) {
    return this;
  },
  getNativeScrollRef(this: Component) {
    return this;
  },
  getScrollResponder(this: Component) {
    return this;
  },
});

/** A finger drags the content up by so many points, half of them by momentum. */
export function swipe(scroll: NativeView, distance: number) {
  send(scroll, 'onScrollBeginDrag', stateOf(scroll));
  begin(scroll, 'finger', offsetOf(scroll) + distance / 2);
}

function end(scroll: NativeView, { by, from, to }: Movement) {
  movements.delete(scroll);
  if (by !== 'finger') return void send(scroll, 'onMomentumScrollEnd', stateOf(scroll));
  send(scroll, 'onScrollEndDrag', stateOf(scroll));
  send(scroll, 'onMomentumScrollBegin', stateOf(scroll));
  begin(scroll, 'momentum', to + (to - from));
}

type Anchor = { scroll: NativeView; view: NativeView; start: number };
const startOf = (scroll: NativeView, view: NativeView) => frameOf(view)[scroll.props.horizontal ? 'x' : 'y'];

let anchors: Anchor[] = [];

/** Finds the first view in sight of each scroll view with `maintainVisibleContentPosition`. */
beforeLayout(() => {
  anchors = [];
  for (const scroll of viewsOf(({ props }) => !!props.maintainVisibleContentPosition)) {
    const content = contentOf(scroll);
    // Android takes covered screens out of the window, where their lists have no anchor.
    if (!isScrollView(scroll) || !content || (Platform.OS === 'android' && isCovered(scroll))) continue;
    const candidates = childrenOf(content).slice(scroll.props.maintainVisibleContentPosition.minIndexForVisible);
    const isInSight = (view: NativeView) => startOf(scroll, view) + along(scroll, frameOf(view)) > offsetOf(scroll);
    const view = candidates.find(isInSight) ?? candidates.at(-1);
    if (view) anchors.push({ scroll, view, start: startOf(scroll, view) });
  }
});

/** Scrolls by as much as the anchors have moved. */
export function followAnchors() {
  for (const { scroll, view, start } of anchors.splice(0)) {
    if (!isMounted(scroll) || !isMounted(view)) continue;
    const change = startOf(scroll, view) - start;
    if (Math.abs(change) < 0.5) continue;
    setOffset(scroll, offsetOf(scroll) + change);
    const movement = movements.get(scroll);
    if (!movement) continue;
    // On Android a scroll by the app ends there, and momentum goes on.
    if (Platform.OS === 'android' && movement.by === 'app') end(scroll, movement);
    else movements.set(scroll, { ...movement, from: movement.from + change, to: movement.to + change });
  }
}

const contentSizes = new WeakMap<NativeView, string>();

/** Moves what scrolls, and sends the events. Returns false if nothing happened. */
export function moveScrollViews() {
  let count = movements.size;
  for (const [scroll, movement] of movements) {
    const share = Math.min(1, (Date.now() - movement.start) / ANIMATION_MS);
    if (isMounted(scroll)) setOffset(scroll, movement.from + (movement.to - movement.from) * share);
    else movements.delete(scroll);
    if (share === 1 && isMounted(scroll)) end(scroll, movement);
  }
  for (const scroll of viewsOf(isScrollView)) {
    // Content that got shorter than its offset moves back.
    setOffset(scroll, offsetOf(scroll));
    const { width, height } = sizeOf(contentOf(scroll));
    const size = `${width.toFixed(1)} ${height.toFixed(1)}`;
    if (contentSizes.get(scroll) !== size) {
      contentSizes.set(scroll, size);
      if (scroll.props.onContentSizeChange) count++;
      scroll.props.onContentSizeChange?.(width, height);
    }
    if (moved.delete(scroll)) {
      count++;
      send(scroll, 'onScroll', stateOf(scroll));
    }
  }
  return count > 0;
}
