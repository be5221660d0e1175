/** No crash reports in browsers; errors go to the console. */
export const startCrashReports: (userId?: string) => void = () => {};

export const reportError: (error: unknown) => void = () => {};

export const reportCrash: (error: unknown) => void = () => {};
