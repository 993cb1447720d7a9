import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';

import { tryToOpenUrl } from '@/device/links/tryToOpenUrl';

import { useKeptInView } from '../notices/noticeRoom';
import { getOrigin, getTrustedOrigins } from './getTrustedOrigins';
import type { HostedFrameProps } from './HostedFrameProps';
import { makeMessageScript } from './makeMessageScript';

/** What the frame itself can show. Calls and messages belong to other apps. */
const pageAddress = /^(https?|about):/i;

/** Shows an outside page inside the app. */
export function HostedFrame({
  ref,
  frameId,
  source,
  frameHeight,
  allowedHosts,
  onMessage,
  title,
  style,
  containerStyle,
  scrolling,
  ...settings
}: HostedFrameProps) {
  const page = useRef<WebView<object>>(null);
  const frame = useKeptInView(true, { isOnlyEnds: true });
  const trustedOrigins = getTrustedOrigins(source.uri, allowedHosts);
  useImperativeHandle(ref, () => ({
    postMessage: (text) => page.current?.injectJavaScript(makeMessageScript(text, trustedOrigins)),
  }));

  return (
    <View ref={frame} style={[{ height: frameHeight }, containerStyle]}>
      <WebView<object>
        ref={page}
        {...settings}
        testID={frameId}
        accessibilityLabel={title}
        source={source}
        scrollEnabled={scrolling !== 'no'}
        // Without this handler, pages can't post messages at all.
        onMessage={({ nativeEvent }) => {
          const origin = getOrigin(nativeEvent.url);
          if (origin && trustedOrigins.includes(origin)) onMessage?.({ nativeEvent });
        }}
        // The package's own list of origins would swallow calls and messages on Android.
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({ url }) => {
          const isPage = pageAddress.test(url);
          if (!isPage) tryToOpenUrl(url);
          return isPage;
        }}
        // Without this handler, iPhones show a link for a new window in place of the page.
        onOpenWindow={({ nativeEvent }) => tryToOpenUrl(nativeEvent.targetUrl)}
        // The screen itself decides what to show when a page can't be loaded.
        renderError={() => <View style={styles.blank} />}
        style={style}
      />
    </View>
  );
}

const styles = StyleSheet.create({ blank: { ...StyleSheet.absoluteFill } });
