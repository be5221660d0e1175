import { transfers } from '@/api/transfers';
import { createSignal } from '@/lib/signal';
import { fileForm } from '@/platform/fileForm';
import { deletePicked } from '@/platform/pickedCopies';
import type { LocalFile } from '@/platform/types';
import { hideSnackbarWith, showSnackbar } from '@/state/snackbar';

import { whilePicking } from './whilePicking';

export type UploadState = {
  isUploading: boolean;
  /** True from a failure until the next upload, `retry` or `cancel`. */
  hasFailed: boolean;
  /** The file that is uploading or has failed, for a preview. */
  file?: LocalFile;
  /** `percent` is a whole number, the others are bytes. */
  progress: { percent: number; loaded: number; total: number };
};

export type Choice = {
  /** A promise while the file is being prepared, which counts as uploading. */
  file?: LocalFile | Promise<LocalFile>;
  /** The validation error, if the file can't be used. */
  refusal?: string;
};

export type UploadJob<Result> = {
  file: LocalFile | Promise<LocalFile>;
  /** Sends the form to any upload endpoint and returns what the screen needs, usually the URL. Nothing is a failure. */
  send: (form: FormData, file: LocalFile) => Promise<Result | undefined>;
  /** Shown in the snackbar, with "Try again". Omit it if the screen renders `hasFailed` itself. */
  failure?: string | ((reason: unknown) => string);
  onDone: (result: Result) => void;
};

const IDLE: UploadState = { isUploading: false, hasFailed: false, progress: { percent: 0, loaded: 0, total: 0 } };

/** The picker that is open. A second press while it opens would open another. */
let picker: object | undefined;

/** Runs one upload at a time: starting another aborts the previous one and ignores its outcome. */
export function createUploader<Result>() {
  const state = createSignal(IDLE);
  /** True while a phone still fetches the picked file. An earlier upload goes on meanwhile. */
  const isWaiting = createSignal(false);
  let ownPicker: object | undefined;
  let running: AbortController | undefined;
  let failed: UploadJob<Result> | undefined;

  const retry = () => void (failed && start(failed));
  const tryAgain = { label: 'Try again', onPress: retry };

  function stop() {
    running?.abort();
    running = failed = undefined;
    hideSnackbarWith(tryAgain);
    state.set(IDLE);
  }

  /** Also drops a picked file that is still on its way. */
  function cancel() {
    if (picker === ownPicker) picker = undefined;
    isWaiting.set(false);
    stop();
  }

  async function transfer(job: UploadJob<Result>, signal: AbortSignal) {
    const update = (changes: Partial<UploadState>) => signal.aborted || state.set({ ...state.get(), ...changes });
    const file = await job.file;
    update({ file });
    const form = await fileForm(file);
    if (signal.aborted) return undefined;
    transfers.set(form, {
      signal,
      onUploadProgress({ loaded, total = 0 }) {
        const percent = total ? Math.min(100, Math.floor((100 * loaded) / total)) : 0;
        const shown = state.get().progress;
        // Every update re-renders the form.
        if (percent !== shown.percent || total !== shown.total) update({ progress: { percent, loaded, total } });
      },
    });
    return job.send(form, file);
  }

  async function start(job: UploadJob<Result>) {
    stop();
    const { signal } = (running = new AbortController());
    state.set({ ...IDLE, isUploading: true });
    let reason: unknown;
    const result = await transfer(job, signal).catch((error: unknown) => void (reason = error));
    if (signal.aborted) return;
    running = undefined;
    if (result) {
      state.set(IDLE);
      return job.onDone(result);
    }
    failed = job;
    state.set({ ...IDLE, hasFailed: true, file: state.get().file });
    if (job.failure) showSnackbar(typeof job.failure === 'string' ? job.failure : job.failure(reason), tryAgain);
  }

  /** Uploads what `choose` resolves with, and deletes it then. Without a file everything stays as it was. */
  async function pick(choose: () => Promise<Choice>, job: Omit<UploadJob<Result>, 'file'>) {
    if (picker) return;
    const own = (picker = ownPicker = {});
    const isWanted = () => picker === own;
    const { file, refusal } = await whilePicking(choose, (waits) => waits && isWanted() && isWaiting.set(true)).catch(
      (): Choice => ({ refusal: 'Unexpected error occurred. Please try again' }),
    );
    if (!isWanted()) return;
    picker = undefined;
    if (refusal) showSnackbar(refusal);
    const send: typeof job.send = async (form, sent) => {
      const result = await job.send(form, sent);
      if (result) deletePicked(sent.uri);
      return result;
    };
    const upload = file && start({ ...job, file, send });
    // Only now, or the form would count as idle in between.
    isWaiting.set(false);
    await upload;
  }

  return { state, isWaiting, start, pick, cancel, retry };
}
