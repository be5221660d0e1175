/** Props for a `Pressable` that has a menu: a long press opens it, a right click, or the action that voice output names. */
export const menuGestures = (label: string, open: () => void) => ({
  onLongPress: open,
  onContextMenu(event: { preventDefault(): void }) {
    event.preventDefault();
    open();
  },
  accessibilityActions: [{ name: 'longpress', label }],
  onAccessibilityAction: open,
});
