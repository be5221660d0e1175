import { useEffect, useState } from 'react';

import { useSignal } from '@/lib/signal';
import type { LocalFile } from '@/platform/types';

import { useUnsaved } from '../forms/guard';
import { type Choice, createUploader, type UploadJob } from './uploader';

type Options<Result> = Pick<UploadJob<Result>, 'send' | 'failure'> & {
  /** Opens the picker. Resolves without a file if cancelled. Omit it if `upload` is always given a file. */
  choose?: () => Promise<Choice>;
};

/**
 * Picks and uploads one file, with `progress`, `cancel` and `retry`. Only the newest pick counts; a cancelled picker
 * changes nothing. Unmounting cancels the upload, so leaving the screen asks while it runs.
 */
export function useUpload<Result = string>({ choose, send, failure }: Options<Result>) {
  const [{ state, isWaiting, start, pick, cancel, retry }] = useState(createUploader<Result>);
  const shown = useSignal(state);
  const waits = useSignal(isWaiting);
  const isUploading = shown.isUploading || waits;
  useUnsaved(isUploading && 'uploading');
  useEffect(() => cancel, [cancel]);

  /**
   * Opens the picker, unless a file is given. `onDone` is called on success, also after "Try again"; the form may have
   * changed by then, so update it with the function form of `setState`.
   */
  function upload(onDone: (result: Result) => void, given?: LocalFile) {
    const job = { send, failure, onDone };
    if (given) void start({ ...job, file: given });
    else if (choose) void pick(choose, job);
  }

  return { ...shown, isUploading, hasFailed: shown.hasFailed && !waits, upload, cancel, retry };
}
