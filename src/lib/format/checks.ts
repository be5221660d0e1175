// These patterns avoid catastrophic backtracking, so long invalid input fails fast.

const label = '[a-z\\d](?:[a-z\\d-]*[a-z\\d])?';
const url = new RegExp(
  '^(?:https?://)?' +
    `(?:(?:${label}\\.)+[a-z]{2,}|(?:\\d{1,3}\\.){3}\\d{1,3})` +
    '(?::\\d+)?(?:/[-a-z\\d%_.~+]*)*(?:\\?[;&a-z\\d%_.~+=-]*)?(?:#[-a-z\\d_]*)?$',
  'i',
);

const run = '[^<>()[\\]\\\\.,;:\\s@"]+';
const email = new RegExp(
  `^(?:${run}(?:\\.${run})*|".+")@` + '(?:\\[(?:\\d{1,3}\\.){3}\\d{1,3}\\]|(?:[a-z\\d-]+\\.)+[a-z]{2,})$',
);

export const isURL = (text: string) => url.test(text);
export const isEmail = (value: unknown) => email.test(String(value).toLowerCase());
/** The email format that the backend accepts for sign-in. */
export const isLoginEmail = (text: string) => /^[a-zA-Z0-9._%+-]+@[a-zA-Z0-9.-]+\.[a-zA-Z]{2,}$/.test(text);
