import type { FileForm } from './types';

export const fileForm: FileForm = async ({ uri, name, type }) => {
  const form = new FormData();
  // React Native's FormData reads the file from this descriptor.
  form.append('file', { uri, name, type } as unknown as Blob);
  return form;
};
