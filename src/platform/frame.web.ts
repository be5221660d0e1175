const PHONE_WIDTH = 430;

/**
 * In a window wider than a phone the app runs in a page of a phone's width, so that all its sizes are a phone's.
 * They stay as they are at the start.
 */
export function startInFrame(start: () => void) {
  const { innerWidth, innerHeight } = window;
  const isWide = window.self === window.top && innerWidth > PHONE_WIDTH + 70;
  const holder = isWide ? document.createElement('iframe') : document.getElementById('root')!;
  holder.style.cssText = `display: flex; margin: 0 auto; border: 0; height: ${innerHeight}px`;
  holder.style.width = `${isWide ? PHONE_WIDTH : innerWidth}px`;
  document.body.style.overflow = 'auto';
  if (!isWide) return start();

  const frame = holder as HTMLIFrameElement;
  frame.src = window.location.href;
  frame.title = document.title;
  frame.allow = 'autoplay; camera; clipboard-read; clipboard-write; fullscreen; microphone; web-share';
  document.body.style.background = '#E5E5E5';
  document.body.replaceChildren(frame);
}
