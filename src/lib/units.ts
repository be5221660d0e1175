// Durations in milliseconds.
export const SECOND = 1000;
export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

// Sizes in bytes.
export const MB = 1024 * 1024;
