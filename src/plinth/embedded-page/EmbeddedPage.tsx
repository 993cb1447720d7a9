/*
 * Renders generated HTML in a native web view, gives the caller a handle to run statements in it,
 * and passes on messages whose address has the same origin as `source.baseUrl`.
 */
import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';

import { COLORS } from '../theme/colors';
import type { EmbeddedPageProps } from './EmbeddedPageProps';

/**
 * Keeps the scheme, host and port in lower case and drops the path, query and fragment. Text that
 * is no http or https address gives `undefined`.
 */
const getOrigin = (url: string) => /^https?:\/\/[^/?#]+/i.exec(url)?.[0].toLowerCase();

/** Shows a page that the app itself generates, for scripts that need a browser. */
export function EmbeddedPage({ ref, source, otherOrigins = [], onMessage }: EmbeddedPageProps) {
  const webView = useRef<WebView<object>>(null);
  // The view is looked up at each call, so a statement does nothing while none is mounted.
  useImperativeHandle(ref, () => ({ injectJavaScript: (statement) => webView.current?.injectJavaScript(statement) }));

  const origin = getOrigin(source.baseUrl);
  return (
    <WebView<object>
      ref={webView}
      source={source}
      originWhitelist={[...otherOrigins, ...(origin ? [origin] : [])]}
      onMessage={({ nativeEvent }) => {
        if (getOrigin(nativeEvent.url) === origin) onMessage(nativeEvent.data);
      }}
      textZoom={100}
      contentMode="mobile"
      scrollEnabled={false}
      style={{ backgroundColor: COLORS.OATMEAL }}
    />
  );
}
