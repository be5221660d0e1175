const PHONE_WIDTH = 430;

/** Fixes the element's size, since the app measures the window only at launch. */
function hold(element: HTMLElement, width: number) {
  element.style.cssText = `display: flex; margin: 0 auto; border: 0; width: ${width}px; height: ${window.innerHeight}px`;
  document.body.style.overflow = 'auto';
}

/** In a wide window, runs the app in a phone-width iframe so that it measures a phone-sized window. */
export function startInFrame(start: () => void) {
  if (window.self !== window.top || window.innerWidth <= PHONE_WIDTH + 70) {
    hold(document.getElementById('root')!, window.innerWidth);
    return start();
  }
  const frame = document.createElement('iframe');
  hold(frame, PHONE_WIDTH);
  // Pass any deep link to the iframe, and remove it from the address bar.
  frame.src = window.location.href;
  window.history.replaceState(null, '', '/');
  frame.title = document.title;
  frame.allow = 'autoplay; camera; clipboard-read; clipboard-write; fullscreen; microphone';
  // Browsers without sharing warn about the unknown feature.
  if ('share' in navigator) frame.allow += '; web-share';
  document.body.style.background = '#E5E5E5';
  document.body.replaceChildren(frame);
}
