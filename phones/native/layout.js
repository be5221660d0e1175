const methods = require('@react-native/jest-preset/jest/MockNativeMethods').default;

/** Every view is as wide as the screen. Scroll views are tall, so that lists render many rows. */
const layoutOf = (props) => ({ x: 0, y: 0, width: 390, height: props.onScroll ? 20_000 : 100 });

methods.measure.mockImplementation(function (callback) {
  const { width, height } = layoutOf(this.props);
  callback(0, 0, width, height, 0, 0);
});
methods.measureInWindow.mockImplementation((callback) => callback(0, 0, 390, 100));

// React Native's own renderer doesn't know the test renderer's views.
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  findNodeHandle: () => null,
  findHostInstance_DEPRECATED: () => null,
  dispatchCommand() {},
  sendAccessibilityEvent() {},
}));

// Libraries warn about the mocked views, which have no native handles and never scroll.
console.warn = () => {};

exports.layoutOf = layoutOf;
