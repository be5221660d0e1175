import { Fragment, type ReactNode, useId, useLayoutEffect } from 'react';

import { createSignal, useSignal } from '@/lib/signal';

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
    return Object.entries(useSignal(contents)).map(([id, content]) => <Fragment key={id}>{content}</Fragment>);
  }

  return { Fill, Slot };
}
