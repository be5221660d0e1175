import type { FileForm } from './types';

export const fileForm: FileForm = async ({ uri, name, type, file }) => {
  const content = file ?? (await (await fetch(uri)).blob());
  const form = new FormData();
  form.append('file', new File([content], name, { type }));
  return form;
};
