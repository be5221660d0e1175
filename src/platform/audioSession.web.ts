/** Browsers have no audio session. */
export const holdAudioSession = () => () => {};
export const beginAudioSession = holdAudioSession;
