import { throttle } from '@/lib/throttle';
import { hostOf } from '@/platform/pages';
import { markCompleted, markStarted, readPosition, toSeconds } from '@/state/lessonProgress';

import { type Lesson, saveAndReport } from './lesson';

const SEPARATOR = '--separator--';
const PLAY = 'video_play_event';
const PAUSE = 'video_pause_event';
const REPORT_INTERVAL = 5000;

/** Escapes an http(s) URL for an HTML attribute. Any other URL becomes empty. */
const urlAttribute = (url = '') => (hostOf(url) ? url.replace(/[&<>"']/g, (char) => `&#${char.charCodeAt(0)};`) : '');

/** The page of the web player. Only the start position goes into its script, and only as a number. */
export const playerPage = (
  { videoUrl, thumbnail }: Pick<Lesson, 'videoUrl' | 'thumbnail'>,
  start: number,
  isPaused: boolean,
) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Video</title>
<style>
  body { background: black }
  video { position: fixed; top: 0; right: 0; bottom: 0; left: 0; width: 100%; height: 100%; background: black }
</style>
</head>
<body>
<video id="myVideo" controls ${isPaused ? '' : 'autoplay'} playsinline poster="${urlAttribute(thumbnail)}">
  <source src="${urlAttribute(videoUrl)}" type="video/mp4">
  Your device does not supporting this video playback. Kindly contact support for resolution.
</video>
<script>
  var video = document.getElementById('myVideo');
  var start = ${toSeconds(start)};
  function post(text) {
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else parent.postMessage(text, '*');
  }
  function forward(event, name) {
    video.addEventListener(event, function () { post(name + '${SEPARATOR}' + video.currentTime); });
  }
  function resume() {
    if (start > 0 && !(start >= video.duration)) video.currentTime = start;
  }
  if (video.readyState) resume();
  else video.addEventListener('loadedmetadata', resume, { once: true });
  forward('seeked', 'video_seek_event');
  forward('timeupdate', 'video_timeprogress_event');
  forward('ended', 'video_end_event');
  forward('play', '${PLAY}');
  forward('pause', '${PAUSE}');
  video.addEventListener('fullscreenchange', function () {
    post(document.fullscreenElement ? 'enterFullScreen' : 'exitFullScreen');
  });
  document.addEventListener('visibilitychange', function () { if (document.hidden) video.pause(); });
</script>
</body>
</html>`;

/** Saves and reports progress from the messages of the web player's page. */
export class WebPlayback {
  /** Undefined until the page has sent one. */
  private position?: number;
  private hasEnded = false;
  private isPaused = false;
  private readonly trackProgress = throttle(() => this.record(), REPORT_INTERVAL);

  constructor(private lesson: Lesson) {}

  async startPosition() {
    const { key, videoCurrentTime, duration = 0 } = this.lesson;
    const position = this.position ?? (toSeconds(videoCurrentTime) || (await readPosition(key)));
    return position < duration ? position : 0;
  }

  /** The page at the lesson's position. What was paused stays paused. */
  async page() {
    return playerPage(this.lesson, await this.startPosition(), this.isPaused);
  }

  receive(message: string) {
    const [name, text] = message.split(SEPARATOR);
    if (name === PLAY || name === PAUSE) this.isPaused = name === PAUSE;
    const position = Number(text || NaN);
    if (!this.lesson.progressWatchApiObject || !Number.isFinite(position) || position < 0) return;

    if (name === 'video_timeprogress_event') {
      // An update at 0 can precede the seek to the start position, and one more can follow the end.
      if (!position || position === this.position) return;
      this.moveTo(position, false);
      this.trackProgress();
    } else if (name === 'video_seek_event' || name === 'video_end_event') {
      this.moveTo(position, name === 'video_end_event' || (this.hasEnded && position === this.position));
      if (this.hasEnded) void markCompleted(this.lesson.key);
      this.flush();
    }
  }

  /** Drops the throttled update, then saves and reports the current position. */
  flush() {
    this.trackProgress.cancel();
    this.record();
  }

  private moveTo(position: number, hasEnded: boolean) {
    if (this.position === undefined) void markStarted(this.lesson.key);
    this.position = position;
    this.hasEnded = hasEnded;
  }

  private record() {
    if (this.position === undefined) return;
    saveAndReport(this.lesson, this.position, this.hasEnded ? 'COMPLETED' : 'IN_PROGRESS');
  }
}
