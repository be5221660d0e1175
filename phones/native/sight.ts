// What somebody sees of the mounted app: texts, borders and buttons, without what is covered, cut off or transparent.
import { processColor } from 'react-native';

import {
  type Frame,
  frameOf,
  innerOf,
  isScrollView,
  linesOf,
  type NativeView,
  placeOf,
  runsOf,
  shownChildrenOf,
  styleOf,
} from './layout';

type Kind = 'text' | 'border' | 'button' | 'squeezed text';
export type Seen = Frame & { kind: Kind; view: NativeView; text: string };

const meet = (a: Frame, b: Frame): Frame => {
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)];
  return {
    x,
    y,
    width: Math.min(a.x + a.width, b.x + b.width) - x,
    height: Math.min(a.y + a.height, b.y + b.height) - y,
  };
};

/** By how much two areas overlap, in the direction in which they do so less. */
export function overlap(a: Frame, b: Frame) {
  const { width, height } = meet(a, b);
  return Math.min(width, height);
}

/** What is left of an area behind another one. */
function uncovered<Area extends Frame>(area: Area, covering: Frame): Area[] {
  const hidden = meet(area, covering);
  if (hidden.width <= 0 || hidden.height <= 0) return [area];
  const [right, bottom] = [hidden.x + hidden.width, hidden.y + hidden.height];
  const { y, height } = hidden;
  return [
    { ...area, height: y - area.y },
    { ...area, y: bottom, height: area.y + area.height - bottom },
    { ...area, y, height, width: hidden.x - area.x },
    { ...area, y, height, x: right, width: area.x + area.width - right },
  ].filter((part) => part.width > 0 && part.height > 0);
}

function isOpaque({ type }: NativeView, { backgroundColor }: Record<string, unknown>) {
  const color = processColor(backgroundColor as string);
  return /Image|Gradient|Video|WebView/.test(type) || (typeof color === 'number' && color >>> 24 > 127);
}

/** Without icons, which are characters of the private use area. */
export const writtenIn = (view: NativeView) =>
  runsOf(view)
    .map(({ text }) => text.replace(/[\p{Co}\uFFFC]/gu, ''))
    .join('')
    .trim();

/** A text that is narrower can't be read. */
const LEAST = 3;

/** Where the letters of a text or field are, line by line. */
function linesIn(view: NativeView, at: Frame): Frame[] {
  const inner = innerOf(view);
  const lines = linesOf(view);
  const height = lines.reduce((sum, line) => sum + line.height, 0);
  const { textAlign, textAlignVertical } = styleOf(view);
  const isCentred = view.type === 'TextInput' && (!view.props.multiline || textAlignVertical === 'center');
  const share = textAlign === 'center' ? 0.5 : textAlign === 'right' ? 1 : 0;
  let y = at.y + inner.y + (isCentred ? (inner.height - height) / 2 : 0);
  return lines.map((line) => {
    const width = Math.min(inner.width, line.end);
    const place = { x: at.x + inner.x + (inner.width - width) * share, y, width, height: line.height };
    y += line.height;
    return place;
  });
}

/** The upper and the lower one. */
function bordersOf({ borderWidth }: Record<string, unknown>, { x, y, width, height: end }: Frame): Frame[] {
  const height = borderWidth as number;
  return height ? [y, y + end - height].map((top) => ({ x, y: top, width, height })) : [];
}

/** Everything in sight, from back to front. */
export function lookAt(root: NativeView) {
  let seen: Seen[] = [];
  const look = (view: NativeView, clip: Frame, parent?: Frame) => {
    const style = styleOf(view);
    if (style.display === 'none' || style.opacity === 0) return;
    if (view.type === 'RNSScreen' && view.props.activityState === 0) return;
    const place = placeOf(view, parent);
    const add = (kind: Kind, area: Frame, text = '') => {
      const cut = meet(area, clip);
      if (cut.width > 0 && cut.height > 0) seen.push({ ...cut, kind, view, text });
    };

    if (isOpaque(view, style)) {
      const covering = meet(place, clip);
      seen = seen.flatMap((behind) => uncovered(behind, covering));
    }
    for (const border of bordersOf(style, place)) add('border', border);
    if (view.props.onClick) add('button', place);
    if (view.type === 'Text' || view.type === 'TextInput') {
      const text = writtenIn(view);
      if (!text) return;
      const [first, ...rest] = linesIn(view, place);
      const isSqueezed = first!.width < LEAST || innerOf(view).height < first!.height / 2;
      if (isSqueezed) add('squeezed text', place, text);
      else for (const line of [first!, ...rest]) add('text', line, text);
      return;
    }
    const inner = isScrollView(view) || style.overflow === 'hidden' ? meet(place, clip) : clip;
    const depthOf = (child: NativeView) => (styleOf(child).zIndex as number) ?? 0;
    for (const child of [...shownChildrenOf(view)].sort((a, b) => depthOf(a) - depthOf(b))) look(child, inner, place);
  };
  look(root, frameOf(root));
  return seen;
}
