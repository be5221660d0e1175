import { createSignal } from '@/lib/signal';

/** A list that the backend hands out page by page, and whose rows are kept in the store. */
export type Source<Page> = {
  /** The first page, or the one that follows `last`. */
  read: (last?: Page) => Promise<Page>;
  hasNext: (page: Page) => boolean;
  show: (page: Page, isFirst: boolean) => void;
  /** The first page could not be read. */
  fail: (reason: unknown) => void;
};

type Step = 'first' | 'next';

type Progress<Page> = { last?: Page; hasNext?: boolean; reading?: Step; failed?: Step; error?: unknown };

/** Reads pages for a `LongList`. Only the newest request counts: the answers to all others are dropped. */
export function createPager<Page>() {
  const progress = createSignal<Progress<Page>>({});
  let source: Source<Page> | undefined;
  let turns = 0;

  async function read(step: Step) {
    if (!source) return;
    const turn = ++turns;
    const { last, hasNext } = progress.get();
    progress.set({ last, hasNext, reading: step });
    try {
      const page = await source.read(step === 'next' ? last : undefined);
      if (turn !== turns) return;
      source.show(page, step === 'first');
      progress.set({ last: page, hasNext: source.hasNext(page) });
    } catch (error) {
      if (turn !== turns) return;
      if (step === 'first') source.fail(error);
      progress.set({ last, hasNext, failed: step, error });
    }
  }

  return {
    progress,
    /** Turns to another list, or to none. */
    turnTo(next?: Source<Page>) {
      source = next;
      turns++;
      progress.set({});
    },
    readFirst: () => read('first'),
    async readNext() {
      const { hasNext, reading } = progress.get();
      if (hasNext && !reading) await read('next');
    },
  };
}

/** The progress in the words of a query. */
export const queryStateOf = ({ hasNext, reading, failed, error }: Progress<unknown>) => ({
  error,
  isFetching: !!reading,
  hasNextPage: hasNext,
  isFetchingNextPage: reading === 'next',
  isFetchNextPageError: failed === 'next',
});
