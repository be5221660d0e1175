/** A browser has none of a phone's settings. */
export const deviceSettings: Partial<Record<'battery' | 'autostart' | 'app', () => Promise<void>>> = {};
