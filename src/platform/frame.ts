/** Phones need no frame. */
export const startInFrame = (start: () => void) => start();
export const offerInConsole: (values: object) => void = () => {};
