/** Compares two states of the same form or list by their JSON, so the order of keys counts. */
export const differs = <T>(a: T, b: T) => JSON.stringify(a) !== JSON.stringify(b);
