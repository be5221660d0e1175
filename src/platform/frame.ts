/** Phones need no frame. */
export const startInFrame = (start: () => void) => start();
