export const deletePicked: (uri: string) => void = () => {};

export const deleteLeftCopies: (kept: string) => void = () => {};
