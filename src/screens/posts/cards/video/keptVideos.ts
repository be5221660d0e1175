import { MB } from '@/lib/units';
import { isWebAddress } from '@/platform/address';
import { tokenStorage } from '@/platform/tokenStorage';
import { videoFiles } from '@/platform/videoFiles';

// Video cache: device storage maps each video's URL to its local file path.

const AT_ONCE = 2;
const MOST_BYTES = 500 * MB;

/** The activity ids of the videos to download, by URL, the next one first. */
let waiting = new Map<string, string>();
/** The URLs of the running downloads. */
const running = new Set<string>();
/** The path of the file that was played last. */
let played = '';

const isPlainName = (name: string) => /^[^/\\]+$/.test(name);
/** An HLS playlist only lists the video's segments, so it can't be cached. */
const isStream = (address: string) => /\.m3u8(\?|$)/.test(address);

/** The path of the cached file, unless the system has deleted it. */
async function pathOf(address: string) {
  const path = await tokenStorage.fetchToken(address);
  if (!path) return undefined;
  if (videoFiles?.has(path)) return path;
  await tokenStorage.removeToken(address);
  return undefined;
}

async function download(address: string, activityId: string) {
  try {
    if (!videoFiles || (await pathOf(address))) return;
    const path = await videoFiles.download(address, `${activityId}.mp4`);
    await tokenStorage.setToken(address, path);
    videoFiles.shrink(MOST_BYTES, [path, played]);
  } catch (error) {
    console.warn('Error caching video:', error);
  }
}

function downloadNext() {
  const [next] = waiting;
  if (!next || running.size >= AT_ONCE) return;
  const [address, activityId] = next;
  waiting.delete(address);
  running.add(address);
  void download(address, activityId).then(() => {
    running.delete(address);
    downloadNext();
  });
}

/** Downloads a post's video in its turn, unless it is cached. */
export function keepVideo(address: string, activityId: string, isFirst = false) {
  if (!isWebAddress(address) || isStream(address) || !isPlainName(activityId) || running.has(address)) return;
  const own = [address, activityId] as const;
  waiting = new Map(isFirst ? [own, ...waiting] : [...waiting, own]);
  downloadNext();
}

/** Returns the cached file or, while there is none, the URL to stream. Empty if `address` is not a web URL. */
export async function videoSource(address: string, activityId: string) {
  if (!isWebAddress(address)) return '';
  const path = await pathOf(address);
  if (path) return (played = path);
  keepVideo(address, activityId, true);
  return address;
}
