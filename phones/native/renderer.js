// The test renderer in place of React Native's own. Other files can follow what it does with the native views.
const watchers = [];

/** `created` gets a new view, `updating` one whose props change, and `committed` the root of a change that is complete. */
exports.watchViews = (watcher) => void watchers.push(watcher);

jest.doMock(
  'react-reconciler',
  () => (config) =>
    jest.requireActual('react-reconciler')({
      ...config,
      createInstance(...values) {
        const view = config.createInstance(...values);
        for (const { created } of watchers) created?.(view);
        return view;
      },
      commitUpdate(view, type, before, after, ...rest) {
        for (const { updating } of watchers) updating?.(view, before, after);
        config.commitUpdate(view, type, before, after, ...rest);
      },
      resetAfterCommit(root) {
        for (const { committed } of watchers) committed?.(root);
        config.resetAfterCommit(root);
      },
    }),
);

// React Native's own renderer doesn't know the test renderer's views.
jest.doMock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  findNodeHandle: (component) => require('./components').handleOf(component),
  findHostInstance_DEPRECATED: () => null,
  dispatchCommand: (...command) => require('./components').command(...command),
  sendAccessibilityEvent() {},
}));
