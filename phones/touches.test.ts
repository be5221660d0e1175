import { render } from '@testing-library/react-native';
import { createElement } from 'react';

import { pause } from './native/away';

const { default: ScrollView } = jest.requireActual('react-native/Libraries/Components/ScrollView/ScrollView');

const mockElement = class {
  constructor(
    readonly props: object,
    readonly parent: object | null = null,
  ) {}
  contains(other: { parent: object | null } | null): boolean {
    return !!other && (other === this || this.contains(other.parent as never));
  }
};
jest.mock('../node_modules/react-native/src/private/webapis/dom/nodes/ReadOnlyElement', () => mockElement);
jest.mock('../node_modules/react-native/src/private/webapis/dom/nodes/internals/NodeInternals', () => ({
  getCurrentProps: ({ props }: { props: object }) => props,
  getNativeElementReference: () => null,
}));
jest.mock('../node_modules/react-native/src/private/webapis/dom/events/internals/EventTargetInternals', () => ({
  getEventTargetParent: ({ parent }: { parent: object | null }) => parent,
}));
const {
  processResponderEvent: report,
} = require('../node_modules/react-native/src/private/renderer/events/ReactNativeResponder');

test('After a pinch that ended as one event, the first press after typing counts', () => {
  const page = new mockElement({});
  const picture = new mockElement({}, page);
  const field = new mockElement({ onSelectionChangeShouldSetResponder: () => true }, page);
  const onPress = jest.fn();
  const button = new mockElement({ onStartShouldSetResponder: () => true, onResponderGrant: onPress }, page);
  const [one, two] = [0, 1].map((identifier) => ({ identifier, pageX: 0, pageY: 0, timestamp: 1 }));

  report('topTouchStart', picture, { changedTouches: [one], touches: [one] });
  report('topTouchStart', picture, { changedTouches: [two], touches: [one, two] });
  report('topTouchCancel', picture, { changedTouches: [one, two], touches: [] });
  report('topSelectionChange', field, {});
  report('topTouchStart', button, { changedTouches: [one], touches: [one] });
  expect(onPress).toHaveBeenCalled();
});

test('A rolling list takes taps again after the system has taken a touch away', async () => {
  const { root } = await render(createElement(ScrollView, { onMomentumScrollEnd() {} }));
  const { onMomentumScrollBegin, onStartShouldSetResponderCapture: swallows, onTouchCancel } = root!.props;
  onMomentumScrollBegin({});
  expect(swallows({})).toBe(true);
  onTouchCancel({});
  // React Native lets a list count as rolling for 16 ms longer.
  await pause(50);
  expect(swallows({})).toBe(false);
});
