/** Called for files of an earlier page, which are gone with it. */
export const hasFile = (uri: string) => !uri.startsWith('blob:');
