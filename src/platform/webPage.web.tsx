import type { WebPageProps } from './pages';
import { useFrameMessages } from './useFrameMessages.web';

/** Omits top navigation, so that a frame-busting page can't replace the app. */
const sandbox =
  'allow-downloads allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox allow-same-origin allow-scripts';

export function WebPage({ address, onLoad, onMessage }: WebPageProps) {
  const frame = useFrameMessages(onMessage);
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
