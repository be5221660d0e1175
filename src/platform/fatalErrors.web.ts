/** A browser's page goes on after a fault outside the drawing. */
export const offerRestartOnFatalErrors = () => {};
