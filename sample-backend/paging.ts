import type { Page } from '../src/api/row';

export const pageOf = <T>(items: T[], { limit, offset }: Page) => items.slice(offset, offset + limit);
