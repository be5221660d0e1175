const PHONE_WIDTH = 430;

/** In a window wider than a phone the app runs in a page of a phone's width, so that all its sizes are a phone's. */
export function startInFrame(start: () => void) {
  const { innerWidth, innerHeight } = window;
  if (window.self !== window.top || innerWidth <= PHONE_WIDTH + 70) return start();

  const frame = document.createElement('iframe');
  frame.src = window.location.href;
  frame.title = document.title;
  frame.allow = 'autoplay; camera; clipboard-read; clipboard-write; fullscreen; microphone; web-share';
  frame.style.cssText = `display: block; margin: 0 auto; border: 0; width: ${PHONE_WIDTH}px; height: ${innerHeight}px`;
  document.body.style.background = '#E5E5E5';
  document.body.replaceChildren(frame);
}
