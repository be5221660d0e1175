import type { BrowserVideo } from './types';

const isStream = (address: string) => /\.m3u8(\?|$)/.test(address);

const plays = (address: string) =>
  !isStream(address) || !!document.createElement('video').canPlayType('application/vnd.apple.mpegurl');

async function attachStream(video: HTMLVideoElement, address: string, onError: () => void) {
  const { default: Hls } = await import('hls.js');
  const stream = new Hls();
  stream.on(Hls.Events.ERROR, (_event, { fatal }) => {
    if (fatal) onError();
  });
  stream.loadSource(address);
  stream.attachMedia(video);
  return stream;
}

export const browserVideo: BrowserVideo = {
  plays,

  attach(element, address, onError) {
    const video = element as HTMLVideoElement;
    // Callers don't await `play()`, so swallow its rejection; errors also arrive as events.
    const play = video.play.bind(video);
    video.play = () =>
      play().catch((error: Error) => {
        // Blocked autoplay fires no event, so signal it as a pause.
        if (error.name === 'NotAllowedError') video.dispatchEvent(new Event('pause'));
      });

    // The element may have fired its load or error event before listeners were attached, so reload it.
    if (video.error || video.readyState) video.load();

    if (plays(address)) return () => {};
    const stream = attachStream(video, address, onError).catch(onError);
    return () => void stream.then((attached) => attached?.destroy());
  },
};
