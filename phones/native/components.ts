// Connects React Native's components with the native views that the test renderer has made for them.
import type { NativeView } from './layout';

const { WorkletEventHandler } = jest.requireActual('react-native-reanimated/src/WorkletEventHandler.ts');

type Fiber = { tag: number; child: Fiber | null; return: Fiber | null; stateNode: unknown };
export type Component = { _reactInternals?: Fiber; props?: Record<string, unknown> };

/** The methods that each component with a native view has, such as `measure`. */
export const nativeMethods: Record<string, jest.Mock> = jest.requireActual(
  '@react-native/jest-preset/jest/MockNativeMethods',
).default;

const HOST = 5;

export function viewOf(component: Component | null | undefined) {
  let fiber = component?._reactInternals;
  while (fiber && fiber.tag !== HOST) fiber = fiber.child ?? undefined;
  return fiber?.stateNode as NativeView | undefined;
}

/** The component whose ref the app has. */
export function componentOf(view: NativeView) {
  let fiber = (view as unknown as { unstable_fiber: Fiber }).unstable_fiber.return;
  while (fiber && !(fiber.stateNode as { measure?: unknown } | null)?.measure) fiber = fiber.return;
  return fiber?.stateNode as Component | undefined;
}

const tags = new Map<number, NativeView>();
const tagsOfViews = new WeakMap<NativeView, number>();

/** The number by which native code knows a view. */
export function tagOf(view: NativeView) {
  const tag = tagsOfViews.get(view) ?? tags.size + 1;
  tags.set(tag, view);
  tagsOfViews.set(view, tag);
  return tag;
}

type Command = (view: NativeView, ...values: unknown[]) => void;
const commands: Record<string, Command> = {};
export const addCommands = (more: Record<string, Command>) => void Object.assign(commands, more);

/** A command that JavaScript gives to a native view. */
export function command(component: Component, name: string, values: unknown[] = []) {
  const view = viewOf(component);
  if (view) commands[name]?.(view, ...values);
}

export function handleOf(component: Component | null) {
  const view = viewOf(component);
  return view ? tagOf(view) : null;
}

export const viewWithTag = (tag: number) => tags.get(tag);

type Worklet = { eventNames: string[]; worklet: (event: object) => void };
const worklets = new Map<number, Set<Worklet>>();

// Worklets listen to native events by a view's tag. Without a phone, nobody sends them any.
Object.assign(WorkletEventHandler.prototype, {
  registerForEvents(this: Worklet, tag: number) {
    worklets.set(tag, (worklets.get(tag) ?? new Set()).add(this));
  },
  unregisterFromEvents(this: Worklet, tag: number) {
    worklets.get(tag)?.delete(this);
  },
});

/** Sends an event to a view, as native code does. Returns false if nothing listens. */
export function send(view: NativeView, name: string, values: object = {}) {
  const target = tagOf(view);
  const nativeEvent = { target, ...values };
  const listening = Array.from(worklets.get(target) ?? []).filter(({ eventNames }) => eventNames.includes(name));
  for (const { worklet } of listening) worklet({ ...nativeEvent, eventName: name });
  const handler = view.props[name];
  if (typeof handler !== 'function') return listening.length > 0;
  handler({ nativeEvent, persist() {}, preventDefault() {}, stopPropagation() {}, isDefaultPrevented: () => false });
  return true;
}
