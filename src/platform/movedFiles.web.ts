/** Browsers have no such files. */
export const withMovedFiles = (text: string) => text;
