// The focused field and the keyboard. Their events come one per frame, in the phone's order.
import { DeviceEventEmitter, NativeModules, Platform } from 'react-native';

import { addCommands, type Component, componentOf, nativeMethods, send, tagOf, viewWithTag } from './components';
import { isCovered, isMounted, isScrollView, type NativeView, placeOf, viewsOf, WINDOW } from './layout';

const TextInputState = jest.requireActual('react-native/Libraries/Components/TextInput/TextInputState').default;
const TextInput = jest.requireMock('react-native/Libraries/Components/TextInput/TextInput').default;

const HEIGHT = 300;
const NO_FIELD = -1;

let field: NativeView | undefined;
let height = 0;
const events: (() => void)[] = [];

/** Sends an event to the library that follows the keyboard. */
function sendToController(name: string, values: object) {
  const [controller] = viewsOf(({ type }) => type === 'KeyboardControllerView');
  if (controller) send(controller, name, values);
}

/** Notifies the keyboard's listeners that it opens, closes or has a new field. */
function moveKeyboard(to: number) {
  const from = height;
  const target = field ? tagOf(field) : NO_FIELD;
  const name = to ? 'Show' : 'Hide';
  const event = {
    ...{ height: to, duration: 250, timestamp: 0, target, type: 'default', appearance: 'light' },
    endCoordinates: { height: to, width: WINDOW.width, screenX: 0, screenY: WINDOW.height - to },
  };
  const move = (phase: string, at: number) =>
    sendToController(`onKeyboardMove${phase}`, { height: at, progress: at / HEIGHT, duration: 250, target });
  events.push(
    () => {
      DeviceEventEmitter.emit(`KeyboardController::keyboardWill${name}`, event);
      // On Android, React Native sends only `keyboardDid…`.
      if (Platform.OS === 'ios') DeviceEventEmitter.emit(`keyboardWill${name}`, event);
      height = to;
      move('Start', to);
    },
    () => move('', (from + to) / 2),
    () => move('', to),
    () => {
      move('End', to);
      for (const sender of ['', 'KeyboardController::']) DeviceEventEmitter.emit(`${sender}keyboardDid${name}`, event);
    },
  );
}

const scrollViewAround = (view: NativeView | null): NativeView | null =>
  view && !isScrollView(view) ? scrollViewAround(view.parent) : view;

/** Sends the field's place and its cursor's to the library that scrolls to them. */
function reportField(view: NativeView) {
  const { x, y, width, height: tall } = placeOf(view);
  const scroll = scrollViewAround(view);
  const caret = { x: 0, y: Math.min(tall, 40), position: 0 };
  sendToController('onFocusedInputLayoutChanged', {
    target: tagOf(view),
    parentScrollViewTarget: scroll ? tagOf(scroll) : NO_FIELD,
    layout: { x, y, width, height: tall, absoluteX: x, absoluteY: y },
  });
  sendToController('onFocusedInputSelectionChanged', { target: tagOf(view), selection: { start: caret, end: caret } });
}

/** Gives the focus to a field, as a finger does. */
export function focus(view: NativeView | undefined) {
  if (!isMounted(view) || view === field || view.props.editable === false) return;
  const former = field;
  field = view;
  events.push(() => {
    if (former) blurred(former);
    TextInputState.focusInput(componentOf(view));
    send(view, 'onFocus');
    reportField(view);
  });
  moveKeyboard(HEIGHT);
}

function blurred(view: NativeView) {
  TextInputState.blurInput(componentOf(view));
  send(view, 'onBlur');
}

function blur(view: NativeView | undefined) {
  if (!view || view !== field) return;
  field = undefined;
  events.push(() => {
    blurred(view);
    if (!field) moveKeyboard(0);
  });
}

addCommands({ focus, blur });

nativeMethods.focus!.mockImplementation(function (this: Component) {
  TextInputState.focusTextInput(this);
});
nativeMethods.blur!.mockImplementation(function (this: Component) {
  TextInputState.blurTextInput(this);
});
TextInput.prototype.isFocused = function () {
  return TextInputState.currentlyFocusedInput() === this;
};

Object.assign(NativeModules.KeyboardController, {
  async viewPositionInWindow(tag: number) {
    return placeOf(viewWithTag(tag)!);
  },
  dismiss: () => blur(field),
});

/** Sends the next event of the focus or keyboard. Returns false if there was none. */
export function moveFocus() {
  if (field && !isMounted(field)) {
    TextInputState.blurInput(TextInputState.currentlyFocusedInput());
    field = undefined;
    moveKeyboard(0);
  }
  // It loses the focus when its screen is covered.
  if (field && isCovered(field)) blur(field);
  const next = events.shift();
  next?.();
  return !!next;
}

/** Whether a press on a view only closes the keyboard, because of a scroll view around it. */
export function onlyClosesKeyboard(view: NativeView): boolean {
  if (!field || view.type === 'TextInput') return false;
  for (let { parent } = view; parent; { parent } = parent) {
    if (isScrollView(parent) && [undefined, false, 'never'].includes(parent.props.keyboardShouldPersistTaps))
      return true;
  }
  return false;
}
