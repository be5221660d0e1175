/** No-op: a browser gets the latest bundle on every page load. */
export const fetchScriptUpdate: (onDownload: (isRunning: boolean) => void) => Promise<void> = async () => {};
