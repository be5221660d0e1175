import { createContext, Fragment, type ReactNode, useId, useLayoutEffect } from 'react';

import { createSignal, useSignal } from '@/lib/signal';

/** True inside a slot, where new props arrive one update late. */
export const InSlot = createContext(false);

/** Creates a portal target that components elsewhere render into, the latest on top. */
export function createSlot() {
  const contents = createSignal<Record<string, ReactNode>>({});

  function Fill({ children }: { children: ReactNode }) {
    const id = useId();
    useLayoutEffect(() => contents.set({ ...contents.get(), [id]: children }), [id, children]);
    useLayoutEffect(
      () => () => {
        const { [id]: gone, ...others } = contents.get();
        contents.set(others);
      },
      [id],
    );
    return null;
  }

  function Slot() {
    const shown = Object.entries(useSignal(contents));
    return (
      <InSlot value>
        {shown.map(([id, content]) => (
          <Fragment key={id}>{content}</Fragment>
        ))}
      </InSlot>
    );
  }

  return { Fill, Slot };
}
