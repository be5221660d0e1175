import { Paths } from 'expo-file-system';

const MINIMUM = 10_000_000;

/** Tells whether a failed write is due to a full disk. */
export const isDeviceFull = () => (Paths.availableDiskSpace ?? MINIMUM) < MINIMUM;
