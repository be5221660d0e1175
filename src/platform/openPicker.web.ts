import type { UnfinishedPick } from './types';

export const whileOpen: <Picked>(pick: () => Promise<Picked>, place?: unknown) => Promise<Picked> = (pick) => pick();

export const unfinishedPick = async (): Promise<UnfinishedPick | undefined> => undefined;
