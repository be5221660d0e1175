import { Paths } from 'expo-file-system';

const MINIMUM = 10_000_000;

/** True if a write has failed because the device is full. */
export const isDeviceFull = () => (Paths.availableDiskSpace ?? MINIMUM) < MINIMUM;
