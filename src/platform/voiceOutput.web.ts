/** A page can't tell. */
export const isVoiceOutputOn = () => false;

/** The browser reads out whatever has the role "alert". */
export const announce: (text: string) => void = () => {};
