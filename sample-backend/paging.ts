import type { Page } from '../src/api/row';

/** The query string of a GET holds text. */
export const pageOf = <T>(items: T[], { limit, offset }: Page) =>
  items.slice(Number(offset), Number(offset) + Number(limit));
