// Answers components that measure themselves, and notifies them of each new layout.
import { type Component, nativeMethods, send, viewOf } from './components';
import { type Frame, frameOf, isMounted, layOut, linesOf, type NativeView, placeOf, viewsOf } from './layout';

/** A mounted component's place, after the last change. */
function locate(component: Component) {
  layOut();
  const view = viewOf(component);
  return isMounted(view) ? { view, place: placeOf(view) } : undefined;
}

nativeMethods.measure!.mockImplementation(function (this: Component, done: (...values: number[]) => void) {
  const found = locate(this);
  if (!found) return;
  const { x, y, width, height } = frameOf(found.view);
  done(x, y, width, height, found.place.x, found.place.y);
});
nativeMethods.measureInWindow!.mockImplementation(function (this: Component, done: (...values: number[]) => void) {
  const found = locate(this);
  if (found) done(found.place.x, found.place.y, found.place.width, found.place.height);
});
nativeMethods.measureLayout!.mockImplementation(function (
  this: Component,
  ancestor: Component,
  done: (...values: number[]) => void,
  failed?: () => void,
) {
  const [own, other] = [locate(this)?.place, locate(ancestor)?.place];
  if (own && other) done(own.x - other.x, own.y - other.y, own.width, own.height);
  else failed?.();
});

const reported = new WeakMap<NativeView, string>();

/** Whether it is a change that a phone reports. */
function isNew(view: NativeView, frame: Frame) {
  const text = [frame.x, frame.y, frame.width, frame.height].map((value) => value.toFixed(1)).join();
  if (reported.get(view) === text) return false;
  reported.set(view, text);
  return true;
}

/** Sends `onLayout` and `onTextLayout` to the views that have moved or changed their size. */
export function reportLayouts() {
  let count = 0;
  for (const view of viewsOf(({ props }) => !!(props.onLayout || props.onTextLayout))) {
    const frame = frameOf(view);
    if (!isNew(view, frame)) continue;
    count++;
    send(view, 'onLayout', { layout: frame });
    if (view.props.onTextLayout) send(view, 'onTextLayout', { lines: linesOf(view) });
  }
  return count > 0;
}
