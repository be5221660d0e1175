const PHONE_WIDTH = 430;

/** The app keeps the sizes that it starts with. */
function hold(element: HTMLElement, width: number) {
  element.style.cssText = `display: flex; margin: 0 auto; border: 0; width: ${width}px; height: ${window.innerHeight}px`;
  document.body.style.overflow = 'auto';
}

/** In a window wider than a phone the app runs in a page of a phone's width, so that all its sizes are a phone's. */
export function startInFrame(start: () => void) {
  if (window.self !== window.top || window.innerWidth <= PHONE_WIDTH + 70) {
    hold(document.getElementById('root')!, window.innerWidth);
    return start();
  }
  const frame = document.createElement('iframe');
  hold(frame, PHONE_WIDTH);
  // A link that leads to the app is for the inner page; the address doesn't keep it.
  frame.src = window.location.href;
  window.history.replaceState(null, '', '/');
  frame.title = document.title;
  frame.allow = 'autoplay; camera; clipboard-read; clipboard-write; fullscreen; microphone; web-share';
  document.body.style.background = '#E5E5E5';
  document.body.replaceChildren(frame);
}
