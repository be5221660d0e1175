/** A phone's screen is the app's. */
export const startInFrame = (start: () => void) => start();
