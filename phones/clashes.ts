import { type NativeView, placeOf, WINDOW } from './native/layout';
import { lookAt, overlap, type Seen, writtenIn } from './native/sight';

const nameOf = (view: NativeView) =>
  view.props.accessibilityLabel ?? view.props['aria-label'] ?? writtenIn(view).slice(0, 40);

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

/** What nobody can read or press: texts on other texts or on a border, texts without room, and buttons beyond the edge. */
export function clashesIn(root: NativeView) {
  const seen = lookAt(root);
  const of = (kind: Seen['kind']) => seen.filter((item) => item.kind === kind);
  const brief = ({ text }: Seen) => `"${text.slice(0, 40)}"`;
  const texts = of('text');
  const found = [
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
