/** Browsers have none of these system settings. */
export const deviceSettings: Partial<Record<'battery' | 'autostart' | 'app', () => Promise<void>>> = {};
