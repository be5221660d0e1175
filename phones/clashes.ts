import { frameOf, innerOf, type NativeView, placeOf, shownChildrenOf, styleOf, WINDOW } from './native/layout';
import { lookAt, overlap, type Seen, writtenIn } from './native/sight';

const textsIn = (view: NativeView): string =>
  view.type === 'Text' ? writtenIn(view) : shownChildrenOf(view).map(textsIn).filter(Boolean).join(' ');

const nameOf = (view: NativeView) =>
  view.props.accessibilityLabel ?? view.props['aria-label'] ?? textsIn(view).slice(0, 40);

/** By how much letters may touch each other, as a line is higher than they are. */
const SLACK = 3;

const isInRow = ({ parent }: NativeView): boolean => !!parent && (!!parent.props.horizontal || isInRow(parent));

/** Whether the screen's edge cuts through a button. */
function isCutOff({ view }: Seen) {
  const { x, width } = placeOf(view);
  const end = x + width;
  return !isInRow(view) && ((x < -1 && end > 1) || (x < WINDOW.width - 1 && end > WINDOW.width + 1));
}

const around = ({ x, y, width, height }: Seen, by: number) => ({
  x: x - by,
  y: y - by,
  width: width + 2 * by,
  height: height + 2 * by,
});

const isGrowing = ({ flex, flexGrow = flex }: Record<string, unknown>) => Number(flexGrow) > 0;

/**
 * Columns that look otherwise in a browser. Yoga takes limits in percent from the parent's parent, which leaves a gap below,
 * and makes what has an aspect ratio narrower by its upper and lower margins.
 */
function misfitsIn(view: NativeView): string[] {
  const found = shownChildrenOf(view).flatMap(misfitsIn);
  const { flexDirection, alignItems = 'stretch' } = styleOf(view);
  if (/row/.test(String(flexDirection))) return found;
  const room = innerOf(view);
  const children = shownChildrenOf(view)
    .map((child) => ({ ...frameOf(child), style: styleOf(child) }))
    .filter(({ style }) => style.position !== 'absolute');
  const end = Math.max(...children.map(({ y, height }) => y + height));
  const hasLimit = children.some(({ style }) => /%/.test(`${style.minHeight} ${style.maxHeight}`));
  if (hasLimit && children.some(({ style }) => isGrowing(style)) && room.y + room.height - end > 1) {
    found.push(`There is a gap below "${nameOf(view)}"`);
  }
  for (const { x, width, style } of children) {
    const isStretched = (style.alignSelf ?? alignItems) === 'stretch' && !style.width && !style.height;
    const [left, right] = [x - room.x, room.x + room.width - x - width];
    if (style.aspectRatio && isStretched && Math.abs(left - right) > 1) {
      found.push(`A picture in "${nameOf(view)}" is off centre`);
    }
  }
  return found;
}

/**
 * What nobody can read or press: texts on other texts or on a border, texts without room, and buttons beyond the edge. Also
 * what only looks wrong on phones.
 */
export function clashesIn(root: NativeView) {
  const seen = lookAt(root);
  const of = (kind: Seen['kind']) => seen.filter((item) => item.kind === kind);
  const brief = ({ text }: Seen) => `"${text.slice(0, 40)}"`;
  const texts = of('text');
  const found = [
    ...misfitsIn(root),
    ...texts.flatMap((text, index) =>
      texts
        .slice(index + 1)
        .filter((other) => other.view !== text.view && overlap(text, other) > SLACK)
        .map((other) => `${brief(text)} and ${brief(other)} lie on each other`),
    ),
    ...texts
      .filter((text) => of('border').some((border) => overlap(text, around(border, 1)) > 1))
      .map((text) => `${brief(text)} lies on a border`),
    ...of('squeezed text').map((text) => `${brief(text)} has no room`),
    ...of('button')
      .filter(isCutOff)
      .map(({ view }) => `The button "${nameOf(view)}" is cut off`),
  ];
  return [...new Set(found)];
}
