/** Props that open a `Pressable`'s menu on long press, right click or a screen reader action. */
export const menuGestures = (label: string, open: () => void) => ({
  onLongPress: open,
  onContextMenu(event: { preventDefault(): void }) {
    event.preventDefault();
    open();
  },
  accessibilityActions: [{ name: 'longpress', label }],
  onAccessibilityAction: open,
});
