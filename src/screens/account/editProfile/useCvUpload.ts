import { accountApi, asPromise } from '@/api';
import { useUpload } from '@/components/pictures/useUpload';
import { pickDocument } from '@/platform/pickDocument';

const TYPES = [
  'application/pdf',
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
];

export const useCvUpload = () =>
  useUpload({
    choose: async () => ({ file: await pickDocument(TYPES) }),
    send: async (form) => (await asPromise(accountApi.uploadLockedMessageFile, form)).url,
    failure: 'Unable to upload CV. Please try again later.',
  });
