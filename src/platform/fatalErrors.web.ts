/** No-op: a web page keeps running after an uncaught error outside rendering. */
export const offerRestartOnFatalErrors = () => {};

export const handleCrash: (error: unknown) => void = () => {};
