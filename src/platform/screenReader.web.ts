/** Web pages can't detect a screen reader. */
export const isScreenReaderOn = () => false;

export const followScreenReader = () => {};

/** No-op: in browsers, screen readers announce elements with the role "alert". */
export const announce: (text: string) => void = () => {};
export const announceOnIoS: typeof announce = () => {};
