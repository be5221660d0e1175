export const deletePicked = (_uri: string) => {};

export const deleteLeftCopies = (_kept: string) => {};
