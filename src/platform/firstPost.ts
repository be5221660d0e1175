// When a cached feed is available, other start-up work is deferred until its first post has rendered.

/** Timeout in milliseconds, in case the post never renders. */
const LIMIT = 3000;

let waited: Promise<void> | undefined;
let release = () => {};

/** Makes `afterFirstPost` wait from now on. Only the first call does so. */
export function expectFirstPost() {
  waited ??= new Promise((resolve) => {
    release = resolve;
    setTimeout(resolve, LIMIT);
  });
}

/** Call when the first post has rendered, or when there won't be one. */
export const endWaitForFirstPost = () => release();

export const afterFirstPost = async () => waited;
