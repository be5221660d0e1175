const PHONE_WIDTH = 430;

/** In a wide window, runs the app in a phone-width iframe. */
export function startInFrame(start: () => void) {
  if (window.self !== window.top || window.innerWidth <= PHONE_WIDTH + 70) return start();
  const frame = document.createElement('iframe');
  frame.style.cssText = `display: block; margin: 0 auto; border: 0; width: ${PHONE_WIDTH}px; max-width: 100%; height: 100%`;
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

/** The console belongs to the window around the frame. */
export const offerInConsole = (values: object) => void Object.assign(window.top!, values);
