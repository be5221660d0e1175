import { useEffect, useEffectEvent, useRef } from 'react';

/** Returns a ref for an iframe, and passes on the text messages of that iframe only. */
export function useFrameMessages(onMessage?: (text: string) => void) {
  const frame = useRef<HTMLIFrameElement>(null);
  const receive = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);
  return frame;
}
