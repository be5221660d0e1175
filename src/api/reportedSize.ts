import { isBrowser, isIoS } from '@/platform/os';

/** What Android writes at once. */
const CHUNK = 8192;

/**
 * Android reports that it has sent a request when its count of bytes meets the size. But it counts each chunk twice, so
 * the count jumps over half of the sizes above 8 kB (react-native 0.88.2). Blanks at the end of the JSON avoid these.
 */
export function withReportedSize(json: string) {
  if (isIoS || isBrowser) return json;
  const rest = new TextEncoder().encode(json).length % (2 * CHUNK);
  return rest > CHUNK ? json + ' '.repeat(2 * CHUNK - rest) : json;
}
