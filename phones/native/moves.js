// React Native leaves out a view that only lays out its children. Once a style or property needs it, it exists, and all
// native views below it move to another parent. A field loses its focus then, and a page loads anew (react-native 0.88.2,
// #45798). `collapsable={false}` keeps the view.
const { StyleSheet } = require('react-native');

const { watchViews } = require('./renderer');

const HANDLERS = /^on(Click|Touch|Pointer|Start|Move|Responder)/;

/** Whether the native views below it are its own children, as in React Native's ViewShadowNode.cpp. */
function isParent({ type, props }) {
  if (type !== 'View') return true;
  const style = StyleSheet.flatten(props.style) ?? {};
  return (
    props.collapsable === false ||
    !!(
      props.nativeID ||
      props.id ||
      props.accessible ||
      props.removeClippedSubviews ||
      props.accessibilityViewIsModal
    ) ||
    !!(props.accessibilityElementsHidden ?? props['aria-hidden']) ||
    (props.importantForAccessibility ?? 'auto') !== 'auto' ||
    ['none', 'box-only'].includes(props.pointerEvents ?? style.pointerEvents) ||
    (style.opacity ?? 1) !== 1 ||
    (style.overflow ?? 'visible') !== 'visible' ||
    (style.zIndex !== undefined && style.position !== 'static') ||
    !!(style.transform?.length || style.elevation || style.display === 'none') ||
    Object.keys(props).some((name) => HANDLERS.test(name) && props[name])
  );
}

const moves = new Set();
let isNew = new WeakSet();

const isKept = (node) => !!node.type && !isNew.has(node) && (isParent(node) || node.children.some(isKept));

/** The components around a view, without those of libraries and lists. */
function ownersOf(fiber, names = []) {
  if (!fiber || names.length === 6) return names.join(' in ');
  const name = fiber.type?.displayName ?? fiber.type?.name;
  return ownersOf(fiber.return, name && name !== 'View' ? [...names, name] : names);
}

watchViews({
  created: (view) => isNew.add(view),
  updating(view, before, after) {
    const { type } = view;
    if (isParent({ type, props: before }) === isParent({ type, props: after }) || !view.children.some(isKept)) return;
    const owners = ownersOf(view.unstable_fiber);
    // The tab bar's icons fade. They lose nothing, and the bar stays.
    if (!owners.startsWith('TabBarIcon')) moves.add(`Native views moved to another parent: ${owners}`);
  },
  committed: () => (isNew = new WeakSet()),
});

exports.moves = moves;
