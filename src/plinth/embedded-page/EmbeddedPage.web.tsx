/*
 * Hosts the page in an iframe: one effect writes the HTML into it, another listens for messages on
 * the window, and the handle runs a statement by appending a script element to the frame's
 * document.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';

import type { EmbeddedPageProps } from './EmbeddedPageProps';

const fill = { width: '100%', height: '100%', border: 0 };

export function EmbeddedPage({ ref, title, source, onMessage }: EmbeddedPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);

  useImperativeHandle(ref, () => ({
    injectJavaScript: (statement) => {
      const page = frame.current?.contentDocument;
      if (!page) return;
      const script = page.createElement('script');
      script.text = statement;
      page.body.append(script);
    },
  }));

  // A page that is written into the frame has the app's address. The outside service refuses one from `srcdoc`.
  useEffect(() => {
    const page = frame.current?.contentDocument;
    // `open` clears what the frame held, so new HTML replaces the old page instead of being added
    // to it.
    page?.open();
    page?.write(source.html);
    page?.close();
  }, [source.html]);

  // An effect event sees the latest `onMessage`, so the listener is added once and need not change
  // with the props.
  const handleMessage = useEffectEvent(({ source: sender, origin, data }: MessageEvent) => {
    if (sender === frame.current?.contentWindow && origin === window.origin) onMessage(String(data));
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => handleMessage(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  return <iframe ref={frame} title={title} style={fill} />;
}
