import type { FileForm } from './types';

export const fileForm: FileForm = async ({ uri, name, type }) => {
  const form = new FormData();
  // React Native reads the file itself, from this record.
  form.append('file', { uri, name, type } as unknown as Blob);
  return form;
};
