import type { VideoPageProps } from './pages';
import { useFrameMessages } from './useFrameMessages.web';

export function VideoPage({ html, onLoad, onMessage }: VideoPageProps) {
  const frame = useFrameMessages(onMessage);
  return (
    <iframe
      ref={frame}
      title="Video"
      srcDoc={html}
      sandbox="allow-scripts"
      allow="autoplay *; fullscreen *"
      onLoad={onLoad}
      style={{ flex: 1, border: 0 }}
    />
  );
}
