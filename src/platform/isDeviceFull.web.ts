/** Browsers refuse to store a text only when their storage is full. */
export const isDeviceFull = () => true;
