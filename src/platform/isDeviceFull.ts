import { Paths } from 'expo-file-system';

const LITTLE = 10_000_000;

/** The reason for a failed write, as far as it can be known. */
export const isDeviceFull = () => (Paths.availableDiskSpace ?? LITTLE) < LITTLE;
