/** Reports come from phones; a browser has its console. */
export const startCrashReports: (userId?: string) => void = () => {};

export const reportError: (error: unknown) => void = () => {};
