/*
 * Puts an outside page into an iframe on the web and carries texts both ways. A message to the
 * window counts only if it comes from this iframe's own window and from a trusted origin. Its
 * origin is then remembered, and `postMessage` on the ref answers there.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { unstable_createElement as createElement } from 'react-native-web';

import { useKeptInView } from '../notices/noticeRoom';
import { getTrustedOrigins } from './getTrustedOrigins';
import type { HostedFrameProps } from './HostedFrameProps';

/** Shows an outside page inside the app. */
export function HostedFrame({
  ref,
  frameId,
  source,
  frameHeight,
  allowedHosts,
  onMessage,
  title = frameId,
  style,
  containerStyle,
  scrolling,
}: HostedFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const container = useKeptInView(true, { isOnlyEnds: true });
  const trustedOrigins = getTrustedOrigins(source.uri, allowedHosts);
  /** The origin of the page that spoke last. A page may lead to another one, so that is the current page. */
  const speaker = useRef<string>(undefined);

  const handleMessage = useEffectEvent(({ source: poster, origin, data }: MessageEvent<unknown>) => {
    // Messages from other frames arrive at the same window, so the origin alone would not tell
    // this frame from another.
    if (!poster || poster !== frame.current?.contentWindow || !trustedOrigins.includes(origin)) return;
    speaker.current = origin;
    if (typeof data === 'string') onMessage?.({ nativeEvent: { data, url: origin } });
  });
  // The effect event reads the latest props, so one listener serves until the component unmounts.
  useEffect(() => {
    const listen = (event: MessageEvent<unknown>) => handleMessage(event);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  useImperativeHandle(ref, () => ({
    postMessage: (text) => {
      // Before a trusted page has spoken, the text goes to the origin of `source`, the first
      // entry. An address without an origin leaves the list empty, and nothing is sent.
      const target = trustedOrigins.find((origin) => origin === speaker.current) ?? trustedOrigins[0];
      if (target) frame.current?.contentWindow?.postMessage(text, target);
    },
  }));

  return (
    <View ref={container} style={containerStyle}>
      {createElement('iframe', {
        ref: frame,
        id: frameId,
        title,
        // With an empty address, the frame would load the app itself.
        src: source.uri || undefined,
        scrolling,
        'aria-hidden': frameHeight === 0 || undefined,
        style: [{ borderWidth: 0, width: '100%', height: frameHeight }, style],
      })}
    </View>
  );
}
