// Lays out the mounted app as React Native does, and answers the components that measure themselves.
import { Dimensions, PixelRatio, Platform, StyleSheet } from 'react-native';
import type { Node } from 'yoga-layout/load';

import { watchViews } from './renderer';
import { breakLines, type Run } from './text';
import { yoga } from './yoga';
import { applyStyle } from './yogaStyle';

type Style = Record<string, unknown>;
type Text = { tag: 'TEXT'; text: string };
/** A native view, as the test renderer has it. */
export type NativeView = {
  tag: 'INSTANCE';
  type: string;
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  props: Record<string, any>;
  children: (NativeView | Text)[];
  parent: NativeView | null;
  isHidden: boolean;
};
export type Frame = { x: number; y: number; width: number; height: number };

const { width, height } = Dimensions.get('window');
export const WINDOW = { width, height };
export const FONT_SIZE = 14;

const isAndroid = Platform.OS === 'android';
const isView = (child: NativeView | Text): child is NativeView => child.tag !== 'TEXT';
export const isScrollView = ({ type }: NativeView) => type === 'RCTScrollView';
const fillsWindow = ({ type }: NativeView) => type === 'Modal' || type === 'Window';

/** The character in place of a view inside a text. */
export const VIEW = '\uFFFC';

/** The text of a `Text` or field, and how it is set. */
export function runsOf({ props, children, type }: NativeView, inherited: Style = {}): Run[] {
  const style: Style = { ...inherited, ...StyleSheet.flatten(props.style) };
  const run = (text: string) => ({
    text,
    size: (style.fontSize as number) ?? FONT_SIZE,
    lineHeight: style.lineHeight as number | undefined,
  });
  if (type === 'TextInput') return [run(String(props.value || props.defaultValue || props.placeholder || ' '))];
  return children.flatMap((child) => {
    if (!isView(child)) return [run(child.text)];
    if (child.type === 'Text') return runsOf(child, style);
    const { width = 0, height = 0 } = StyleSheet.flatten(child.props.style) ?? {};
    return [{ text: VIEW, size: 0, lineHeight: (style.lineHeight as number) ?? height, width }];
  });
}

/** The sizes that native views have without a style. */
const SIZES: [RegExp, (props: NativeView['props']) => Style][] = [
  [/Switch$/, () => (isAndroid ? { width: 47, height: 27 } : { width: 51, height: 31 })],
  [
    /^ActivityIndicator$/,
    ({ size }) => ({ minWidth: size === 'large' ? 36 : 20, minHeight: size === 'large' ? 36 : 20 }),
  ],
  [/DateTimePicker$/, () => ({ width: 320, height: 216 })],
  [/^RNSVGSvgView$/, ({ bbWidth, bbHeight }) => ({ width: bbWidth, height: bbHeight })],
  [/RefreshControl$|HeaderConfig$/, () => ({ position: 'absolute', width: 0, height: 0 })],
];

const animatedStyleOf = ({ props }: NativeView) => props.jestAnimatedStyle?.value as Style | undefined;

/** What lays out a view: its style, that of running animations, and what native code adds. */
function readStyle(view: NativeView): Style {
  const { type, props, parent } = view;
  const own = { ...StyleSheet.flatten(props.style), ...animatedStyleOf(view) };
  if (isScrollView(view)) {
    return {
      flexGrow: 1,
      flexShrink: 1,
      overflow: 'scroll',
      flexDirection: props.horizontal ? 'row' : 'column',
      ...own,
    };
  }
  if (parent && isScrollView(parent) && type === 'View') {
    return {
      flexDirection: parent.props.horizontal ? 'row' : 'column',
      ...StyleSheet.flatten(parent.props.contentContainerStyle),
    };
  }
  return { ...SIZES.find(([name]) => name.test(type))?.[1](props), ...own };
}

/** A laid out view. */
type Box = {
  node: Node;
  props?: object;
  animated?: Style;
  text?: string;
  style: Style;
  children: NativeView[];
  pass: number;
};

const config = yoga.Config.create();
config.setErrata(yoga.ERRATA_ALL);
config.setPointScaleFactor(PixelRatio.get());

const boxes = new Map<NativeView, Box>();
const roots = new Set<NativeView>();
let isOutdated = false;
let pass = 0;

watchViews({
  committed(root: object) {
    // The renderer's container has neither.
    roots.add(Object.assign(root, { type: 'Window', props: {} }) as NativeView);
    isOutdated = true;
  },
});

/** The lines of a text or field. */
export function linesOf(view: NativeView, width = innerOf(view).width) {
  const { multiline, numberOfLines } = view.props;
  const isEndless = view.type === 'TextInput' && !multiline;
  return breakLines(runsOf(view), isEndless ? Infinity : width, (view.type === 'Text' && numberOfLines) || undefined);
}

function measureText(view: NativeView, box: Box) {
  box.node.setMeasureFunc((width, mode) => {
    const lines = linesOf(view, mode === yoga.MEASURE_MODE_UNDEFINED ? Infinity : width);
    const widest = Math.max(...lines.map((line) => line.width));
    return {
      width: mode === yoga.MEASURE_MODE_UNDEFINED ? widest : Math.min(widest, width),
      height: lines.reduce((sum, line) => sum + line.height, 0),
    };
  });
}

const TEXTS = ['Text', 'TextInput'];

/** Brings the Yoga node of a view, and of all inside it, up to date. */
function update(view: NativeView): Node {
  let box = boxes.get(view);
  if (!box) {
    box = { node: yoga.Node.createWithConfig(config), style: {}, children: [], pass };
    boxes.set(view, box);
    if (TEXTS.includes(view.type)) measureText(view, box);
  }
  box.pass = pass;
  const animated = animatedStyleOf(view);
  if (box.props !== view.props || box.animated !== animated) {
    box.props = view.props;
    box.animated = animated;
    box.style = readStyle(view);
    applyStyle(box.node, fillsWindow(view) ? { position: 'absolute', ...WINDOW } : box.style);
  }
  if (TEXTS.includes(view.type)) {
    const text = JSON.stringify([runsOf(view), view.props.numberOfLines]);
    if (box.text !== text) box.node.markDirty();
    box.text = text;
    return box.node;
  }
  const children = view.children
    .filter(isView)
    .filter(({ isHidden, type }) => !isHidden && !/^RNSVG(?!Svg)/.test(type));
  const nodes = children.map(update);
  if (children.length !== box.children.length || children.some((child, index) => child !== box.children[index])) {
    while (box.node.getChildCount()) box.node.removeChild(box.node.getChild(box.node.getChildCount() - 1));
    nodes.forEach((node, index) => box.node.insertChild(node, index));
    box.children = children;
  }
  return box.node;
}

const hasMoved = ([view, { animated }]: [NativeView, Box]) => animated !== animatedStyleOf(view);

/** Called before the layout changes for the first time in a frame. */
const watchers = new Set<() => void>();
export const beforeLayout = (watcher: () => void) => void watchers.add(watcher);
let hasNewLayout = false;

/** Lays everything out again if something has changed. */
export function layOut() {
  if (!isOutdated && !Array.from(boxes).some(hasMoved)) return;
  if (!hasNewLayout) watchers.forEach((watcher) => watcher());
  hasNewLayout = true;
  isOutdated = false;
  pass++;
  for (const root of roots) {
    if (root.children.length) update(root).calculateLayout(WINDOW.width, WINDOW.height, yoga.DIRECTION_LTR);
    else roots.delete(root);
  }
  for (const [view, box] of boxes) {
    if (box.pass === pass) continue;
    boxes.delete(view);
    box.node.free();
  }
}

/** Whether the layout has changed since the last call. */
export function takeNewLayout() {
  layOut();
  const isNew = hasNewLayout;
  hasNewLayout = false;
  return isNew;
}

export const viewsOf = (isWanted: (view: NativeView) => boolean) => Array.from(boxes.keys()).filter(isWanted);
export const isMounted = (view: NativeView | undefined): view is NativeView => !!view && boxes.has(view);

/** Whether another screen is in front of the view's own. */
export function isCovered(view: NativeView): boolean {
  const { parent } = view;
  if (!parent) return false;
  return (parent.type === 'RNSScreenStack' && parent.children.at(-1) !== view) || isCovered(parent);
}

/** The page that a pager shows. */
export const pages = new WeakMap<NativeView, number>();

export const styleOf = (view: NativeView) => boxes.get(view)?.style ?? {};
export const childrenOf = (view: NativeView) => boxes.get(view)?.children ?? [];

/** Without the screens behind the front one, and a pager's other pages. */
export function shownChildrenOf(view: NativeView) {
  const children = childrenOf(view);
  if (view.type === 'RNSScreenStack') return children.slice(-1);
  if (view.type !== 'RNCViewPager') return children;
  return children.slice(pages.get(view) ?? view.props.initialPage ?? 0).slice(0, 1);
}

/** How far the content of each scroll view has moved. */
export const offsets = new WeakMap<NativeView, number>();

/** Where a view is in its parent. */
export function frameOf(view: NativeView): Frame {
  const { left: x = 0, top: y = 0, width = 0, height = 0 } = boxes.get(view)?.node.getComputedLayout() ?? {};
  return { x, y, width, height };
}

/** The room inside a view's borders and padding. */
export function innerOf(view: NativeView): Frame {
  const { node } = boxes.get(view)!;
  const [x, y, right, bottom] = [yoga.EDGE_LEFT, yoga.EDGE_TOP, yoga.EDGE_RIGHT, yoga.EDGE_BOTTOM].map(
    (edge) => node.getComputedPadding(edge) + node.getComputedBorder(edge),
  ) as [number, number, number, number];
  return { x, y, width: node.getComputedWidth() - x - right, height: node.getComputedHeight() - y - bottom };
}

type Shift = Partial<Record<'translateX' | 'translateY', number | string>>;

function shiftOf({ transform }: Style, size: Frame) {
  const shift = { x: 0, y: 0 };
  for (const { translateX = 0, translateY = 0 } of Array.isArray(transform) ? (transform as Shift[]) : []) {
    shift.x += typeof translateX === 'string' ? (parseFloat(translateX) / 100) * size.width : translateX;
    shift.y += typeof translateY === 'string' ? (parseFloat(translateY) / 100) * size.height : translateY;
  }
  return shift;
}

/** Where a view is in the window. It is quicker if one knows where its parent is. */
export function placeOf(view: NativeView, placeOfParent?: Frame): Frame {
  const frame = frameOf(view);
  const shift = shiftOf(styleOf(view), frame);
  const parent = fillsWindow(view) ? null : view.parent;
  if (!parent) return { ...frame, x: shift.x, y: shift.y };
  const { x, y } = placeOfParent ?? placeOf(parent);
  const scrolled = (isScrollView(parent) && offsets.get(parent)) || 0;
  const isRow = !!parent.props.horizontal;
  return {
    ...frame,
    x: x + frame.x + shift.x - (isRow ? scrolled : 0),
    y: y + frame.y + shift.y - (isRow ? 0 : scrolled),
  };
}
