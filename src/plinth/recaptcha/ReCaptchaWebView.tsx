import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';

import { COLORS } from '../theme/colors';
import type { ReCaptchaWebViewProps } from './ReCaptchaWebViewProps';
import { RECAPTCHA_SERVICE } from './recaptchaSettings';

const getOrigin = (url: string) => /^https?:\/\/[^/?#]+/i.exec(url)?.[0].toLowerCase();

export function ReCaptchaWebView({ ref, source, onMessage }: ReCaptchaWebViewProps) {
  const webView = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({ injectJavaScript: (statement) => webView.current?.injectJavaScript(statement) }));

  const origin = getOrigin(source.baseUrl);
  return (
    <WebView<object>
      ref={webView}
      source={source}
      originWhitelist={[RECAPTCHA_SERVICE, ...(origin ? [origin] : [])]}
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
