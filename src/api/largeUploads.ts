import axios, { type AxiosAdapter, AxiosError, type AxiosProgressEvent } from 'axios';

import { diskUpload } from '@/platform/diskUpload';

/** Sends large files from the disk if a form would hold them in memory. */
export const sparingMemory =
  (send: AxiosAdapter): AxiosAdapter =>
  async (config) => {
    const { data, signal, onUploadProgress, validateStatus } = config;
    const upload =
      data instanceof FormData &&
      diskUpload(data, {
        address: axios.getUri(config),
        headers: config.headers.toJSON(true) as Record<string, string>,
        signal: signal as AbortSignal | undefined,
        onProgress: (progress) => onUploadProgress?.(progress as AxiosProgressEvent),
      });
    if (!upload) return send(config);
    const { status, body, headers } = await upload;
    const response = { status, statusText: '', data: body, headers, config };
    if (validateStatus?.(status) === false) throw new AxiosError('Upload refused', undefined, config, null, response);
    return response;
  };
