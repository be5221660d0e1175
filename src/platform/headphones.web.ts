/** Browsers pause by themselves. */
export const onHeadphonesLost: (listener: () => void) => () => void = () => () => {};
