import { WebView } from 'react-native-webview';

import { openOutside } from './openOutside';
import { hostOf, type WebPageProps } from './pages';

/** Frames within a page have addresses without a host. */
const staysInside = (address: string) => !!hostOf(address) || /^(about|blob):/i.test(address);

/** Shows an outside page. Its links to other apps, and its new windows, leave the app. */
export const WebPage = ({ address, onLoad, onError, onMessage, ...rest }: WebPageProps) => (
  <WebView
    {...rest}
    source={{ uri: address }}
    allowsInlineMediaPlayback
    // The library would open whatever this list leaves out.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={({ url }) => {
      if (staysInside(url)) return true;
      void openOutside(url);
      onLoad();
      return false;
    }}
    onOpenWindow={({ nativeEvent }) => void openOutside(nativeEvent.targetUrl)}
    onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
    onLoad={onLoad}
    onError={onError}
    onRenderProcessGone={onError}
    onContentProcessDidTerminate={onError}
  />
);
