import type { ReactElement, Ref } from 'react';
import type { WebView, WebViewProps } from 'react-native-webview';

/** Undefined for all but web pages: nothing else is ever shown within a screen. */
export const hostOf = (address: string) => /^https?:\/\/([^/?#]+)/i.exec(address)?.[1]?.toLowerCase();

type Events = {
  onLoad: () => void;
  /** A browser doesn't tell. */
  onError: () => void;
};

type PhoneProps =
  | 'cacheEnabled'
  | 'injectedJavaScriptBeforeContentLoaded'
  | 'javaScriptCanOpenWindowsAutomatically'
  | 'onNavigationStateChange'
  | 'userAgent';

export type WebPageProps = Events &
  Pick<WebViewProps, PhoneProps> & {
    /** Phones only, like the library's own properties. */
    ref?: Ref<WebView>;
    address: string;
    /** What the page posts to the app. */
    onMessage?: (text: string) => void;
  };

export type PdfDocumentProps = Events & {
  address: string;
  /** Passes over the copy that the phone has kept. */
  fresh: boolean;
  loading: ReactElement;
  onPage: (page: number, count: number) => void;
  onLink: (address: string) => void;
};
