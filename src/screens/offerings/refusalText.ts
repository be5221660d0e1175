/** The `message` in a refused `asPromise` call's body. Unlike `errorMessage`, it never returns a plain-text body. */
export function refusalText(reason: unknown, otherwise: string) {
  const message = (reason as { data?: { message?: unknown } } | undefined)?.data?.message;
  return message && typeof message === 'string' ? message : otherwise;
}
