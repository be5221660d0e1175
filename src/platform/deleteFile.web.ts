export const deleteFile = (uri: string) => URL.revokeObjectURL(uri);
