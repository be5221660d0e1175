import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import type { WebView } from 'react-native-webview';

import { DeadEnd } from '@/components/DeadEnd';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { useBackKey } from '@/components/useBackKey';
import { PageFrame } from '@/components/web/PageFrame';
import { goBack } from '@/navigation/rootNavigation';
import { isBrowser } from '@/platform/os';
import { WebPage } from '@/platform/webPage';
import { useAppSelector } from '@/state/store';

import { asksToClose, backPressed, introduction } from './giftCards';

/** A partner's gift-card page, which handles the hardware back button itself. */
export default function HubbleWebview() {
  const { money, userId } = useAppSelector(({ communityMetadata }) => communityMetadata);
  const address = money?.hubble?.redirect_url ?? '';
  const isFocused = useIsFocused();
  const [isOpen, setIsOpen] = useState(false);
  const page = useRef<WebView>(null);
  // Until the page has loaded, the back button closes the screen as usual.
  useBackKey(isOpen && isFocused, () => page.current?.injectJavaScript(backPressed));

  if (isBrowser) return <DeadEnd title="Gift cards" text="Gift cards open in the app on your phone." />;
  return (
    <PageFrame address={address}>
      {({ onLoad, onError }) => (
        <WebPage
          ref={page}
          address={address}
          cacheEnabled={false}
          javaScriptCanOpenWindowsAutomatically
          injectedJavaScriptBeforeContentLoaded={introduction(address, userId)}
          onLink={openLinkOrWarn}
          onMessage={(text) => {
            if (isFocused && asksToClose(text)) goBack();
          }}
          onLoad={() => {
            setIsOpen(true);
            onLoad();
          }}
          onError={() => {
            setIsOpen(false);
            onError();
          }}
        />
      )}
    </PageFrame>
  );
}
