/** An object URL ends with its page. */
export const fileExists = (uri: string) => !uri.startsWith('blob:');
