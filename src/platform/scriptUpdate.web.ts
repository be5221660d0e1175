/** A browser has the newest scripts whenever it loads the page. */
export const fetchScriptUpdate: (onDownload: (isRunning: boolean) => void) => Promise<void> = async () => {};
