export const pageOrigin = location.origin;
