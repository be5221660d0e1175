import { createSignal } from '@/lib/signal';
import { recordLocalChanges } from '@/state/community/localChanges';

/** A paginated backend list whose rows are kept in the store. */
export type Source<Page> = {
  /** Fetches the first page, or the page after `last`. */
  read: (last?: Page) => Promise<Page>;
  hasNext: (page: Page) => boolean;
  show: (page: Page, isFirst: boolean) => void;
  /** If it returns true, a fresh first page isn't shown, and the list goes on from its old rows. */
  keepsRows?: (fresh: Page) => boolean;
  /** Called when the first page fails to load. */
  fail: (reason: unknown) => void;
};

type Step = 'first' | 'next';

type Progress<Page> = { last?: Page; hasNext?: boolean; reading?: Step; failed?: Step; error?: unknown };

/** Loads pages for a `LongList`. Responses to all but the newest request are ignored. */
export function createPager<Page>() {
  const progress = createSignal<Progress<Page>>({});
  let source: Source<Page> | undefined;
  let turns = 0;

  async function read(step: Step) {
    if (!source) return;
    const turn = ++turns;
    const { last, hasNext } = progress.get();
    progress.set({ last, hasNext, reading: step });
    const changes = recordLocalChanges();
    try {
      const page = await source.read(step === 'next' ? last : undefined);
      if (turn !== turns) return;
      if (step === 'first' && source.keepsRows?.(page)) {
        // Rows from the cache have no page of their own.
        return progress.set(last ? { last, hasNext } : { last: page, hasNext: source.hasNext(page) });
      }
      source.show(page, step === 'first');
      changes.replay();
      progress.set({ last: page, hasNext: source.hasNext(page) });
    } catch (error) {
      if (turn !== turns) return;
      if (step === 'first') source.fail(error);
      progress.set({ last, hasNext, failed: step, error });
    } finally {
      changes.stop();
    }
  }

  return {
    progress,
    /** Switches to another source, or to none, and ignores requests in flight. */
    turnTo(next?: Source<Page>) {
      source = next;
      turns++;
      progress.set({});
    },
    readFirst: () => read('first'),
    hasFailed: () => progress.get().failed === 'first',
    async readNext() {
      const { hasNext, reading } = progress.get();
      if (hasNext && !reading) await read('next');
    },
  };
}

/** Maps the pager's progress to TanStack Query's field names. */
export const queryStateOf = ({ hasNext, reading, failed, error }: Progress<unknown>) => ({
  error,
  isFetching: !!reading,
  hasNextPage: hasNext,
  isFetchingNextPage: reading === 'next',
  isFetchNextPageError: failed === 'next',
});
