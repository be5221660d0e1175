import type { Page } from '@playwright/test';

type Fiber = {
  type: unknown;
  flags: number;
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
  memoizedProps: Record<string, unknown> | null;
};

declare const rendered: Set<string>;

/** Call before the page loads. Listens to React's commits, as its developer tools do. */
export const watchRenders = (page: Page) =>
  page.addInitScript(() => {
    const HAS_RENDERED = 1;
    const seen = new Set<string>();

    function elementOf(fiber: Fiber | null) {
      let element = fiber;
      while (element && typeof element.type !== 'string') element = element.child;
      return element;
    }
    function look(first: Fiber | null) {
      for (let fiber = first; fiber; fiber = fiber.sibling) {
        const id = fiber.flags & HAS_RENDERED && elementOf(fiber)?.memoizedProps?.['data-testid'];
        if (id) seen.add(String(id));
        if (fiber.child !== fiber.alternate?.child) look(fiber.child);
      }
    }
    const hook = {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (_renderer: number, { current }: { current: Fiber }) => look(current),
      onCommitFiberUnmount() {},
      onPostCommitFiberRoot() {},
    };
    Object.assign(window, { rendered: seen, __REACT_DEVTOOLS_GLOBAL_HOOK__: hook });
  });

/** The test ids of the components that have rendered since the last call. */
export const takeRenders = (page: Page) =>
  page.evaluate(() => {
    const ids = [...rendered];
    rendered.clear();
    return ids;
  });
