// A start that can show the feed of the last visit does nothing else until its first post is on the screen.

/** Nothing waits longer, whatever keeps the post from showing. */
const LIMIT = 3000;

let waited = Promise.resolve();
let release = () => {};

/** From here on `afterFirstPost` waits. */
export function expectFirstPost() {
  waited = new Promise((resolve) => {
    release = resolve;
    setTimeout(resolve, LIMIT);
  });
}

/** The post is on the screen, or none is coming. */
export const endWaitForFirstPost = () => release();

export const afterFirstPost = () => waited;
