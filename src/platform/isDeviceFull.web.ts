/** Called after a failed write, which in a browser has no other reason. */
export const isDeviceFull = () => true;
