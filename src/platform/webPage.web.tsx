import { useEffect, useEffectEvent, useRef } from 'react';

import type { WebPageProps } from './pages';

/** Omits top navigation, so that a frame-busting page can't replace the app. */
const sandbox =
  'allow-downloads allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox allow-same-origin allow-scripts';

export function WebPage({ address, onLoad, onMessage }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const receive = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  return (
    <iframe
      ref={frame}
      title="Web page"
      src={address}
      sandbox={sandbox}
      onLoad={onLoad}
      style={{ flex: 1, border: 0 }}
    />
  );
}
