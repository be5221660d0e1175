import { WebView } from 'react-native-webview';

import { unwrapIntent } from './address';
import { hostOf, type WebPageProps } from './pages';

/** A page's iframes can use URLs that have no host. */
const staysInside = (address: string) => !!hostOf(address) || /^(about|blob|data):/i.test(address);

/** Embeds an external web page. */
export const WebPage = ({ address, onLoad, onError, onMessage, onLink, allowNavigation, ...rest }: WebPageProps) => (
  // Without a type argument it accepts no props (react-native-webview 14.0.1, #3970).
  <WebView<object>
    {...rest}
    source={{ uri: address }}
    allowsInlineMediaPlayback
    allowsFullscreenVideo
    // iOS gets 0 without it, and the page stops with the finger (react-native-webview 14.0.1). Android refuses a name.
    decelerationRate={0.998}
    // Allow everything here: the WebView would open unlisted URLs externally, without our check.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
      // Android doesn't set `isTopFrame`.
      const isDecidedByCaller = allowNavigation && isTopFrame !== false;
      if (isDecidedByCaller ? allowNavigation(url) : staysInside(url)) return true;
      if (!isDecidedByCaller) onLink(unwrapIntent(url));
      onLoad();
      return false;
    }}
    onOpenWindow={({ nativeEvent: { targetUrl } }) => {
      // A checkout may first ask for an empty window, and go on without one.
      if (!/^(about:blank)?$/.test(targetUrl)) onLink(unwrapIntent(targetUrl));
    }}
    onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
    onLoad={onLoad}
    onError={onError}
    onRenderProcessGone={onError}
    onContentProcessDidTerminate={onError}
  />
);
