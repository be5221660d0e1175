const types = ['doc', 'pdf', 'xls', 'txt', 'ppt'] as const;

export type DocumentType = (typeof types)[number];

const after = (sign: string, address: string) => address.slice(address.lastIndexOf(sign) + 1);

export const fileNameOf = (address: string) => after('/', address) || 'File';

/** "docx" counts as "doc", and so on. */
export const documentTypeOf = (address: string) =>
  types.find((type) => after('.', address).toLowerCase().includes(type));
