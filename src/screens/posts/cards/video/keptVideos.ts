import { isWebAddress } from '@/platform/address';
import { tokenStorage } from '@/platform/tokenStorage';
import { videoFiles } from '@/platform/videoFiles';

// The device's storage tells, by a video's address, where its file lies.

const downloads = new Map<string, Promise<void>>();

const isPlainName = (name: string) => /^[^/\\]+$/.test(name);
/** Such a file only lists the video's pieces. */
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

/** Fetches a post's video, unless it is there or on its way. Never fails: what isn't kept is streamed. */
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

/** What to play: the file once it is whole, else the address; nothing for what is no web address. */
export async function videoSource(address: string) {
  if (!isWebAddress(address)) return '';
  await downloads.get(address);
  const path = await tokenStorage.fetchToken(address);
  if (!path) return address;
  if (videoFiles?.has(path)) return path;
  await tokenStorage.removeToken(address);
  return address;
}
