import { isWebAddress } from '@/platform/address';
import { tokenStorage } from '@/platform/tokenStorage';
import { videoFiles } from '@/platform/videoFiles';

// Video cache: device storage maps each video's URL to its local file path.

const downloads = new Map<string, Promise<void>>();

const isPlainName = (name: string) => /^[^/\\]+$/.test(name);
/** An HLS playlist only lists the video's segments, so it can't be cached. */
const isStream = (address: string) => /\.m3u8(\?|$)/.test(address);

async function download(address: string, activityId: string) {
  try {
    if (await tokenStorage.fetchToken(address)) return;
    const path = await videoFiles?.download(address, `${activityId}.mp4`);
    if (path) await tokenStorage.setToken(address, path);
  } catch (error) {
    console.warn('Error caching video:', error);
  }
}

/** Downloads a post's video unless it is cached or downloading. Never rejects: uncached videos are streamed. */
export async function keepVideo(address: string, activityId: string) {
  if (!isWebAddress(address) || isStream(address) || !isPlainName(activityId)) return;
  if (!downloads.has(address)) {
    downloads.set(
      address,
      download(address, activityId).finally(() => downloads.delete(address)),
    );
  }
  await downloads.get(address);
}

/** Returns the cached file once its download ends, otherwise the URL. Empty if `address` is not a web URL. */
export async function videoSource(address: string) {
  if (!isWebAddress(address)) return '';
  await downloads.get(address);
  const path = await tokenStorage.fetchToken(address);
  if (!path) return address;
  if (videoFiles?.has(path)) return path;
  await tokenStorage.removeToken(address);
  return address;
}
