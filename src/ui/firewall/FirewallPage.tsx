import { useImperativeHandle, useRef } from 'react';

import { EmbeddedPage } from '@/plinth/embedded-page/EmbeddedPage';
import type { EmbeddedPageHandle } from '@/plinth/embedded-page/EmbeddedPageProps';

import { AWS_WAF_CHALLENGE_URL, type FirewallPageMessage, type FirewallPageProps } from './FirewallPageProps';

const html = `<!doctype html>
<html>
  <head>
    <meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
    <script defer id="aws-waf-challenge-script" src="${AWS_WAF_CHALLENGE_URL}"></script>
    <script>
      const send = (eventName, payload) =>
        window.ReactNativeWebView.postMessage(JSON.stringify({ eventName, ...payload }));
      // A card that a link brings is redeemed at once, when the firewall's script may still be on its way.
      const ready = new Promise((resolve) => window.addEventListener('load', resolve));
      const loadAgain = () =>
        new Promise((resolve) => {
          const script = document.createElement('script');
          script.src = '${AWS_WAF_CHALLENGE_URL}';
          script.onload = script.onerror = resolve;
          document.head.append(script);
        });
      window.requestToken = async (request) => {
        try {
          await ready;
          // The connection may have failed just as the screen was opened.
          if (!window.AwsWafIntegration) await loadAgain();
          send('TOKEN', { request, token: await AwsWafIntegration.getToken() });
        } catch (error) {
          send('ERROR', { request, error: String(error) });
        }
      };
    </script>
  </head>
  <body></body>
</html>`;

function readMessage(data: string): FirewallPageMessage {
  try {
    const message: unknown = JSON.parse(data || '{}');
    return typeof message === 'object' && message !== null ? message : {};
  } catch {
    return {};
  }
}

/** The page in which the firewall's script runs. */
export function FirewallPage({ ref, baseUrl, onMessage }: FirewallPageProps) {
  const page = useRef<EmbeddedPageHandle>(null);
  useImperativeHandle(ref, () => ({
    requestToken: (request) => page.current?.injectJavaScript(`window.requestToken(${request}); true;`),
  }));
  return (
    <EmbeddedPage
      ref={page}
      title="Firewall"
      source={{ html, baseUrl }}
      onMessage={(data) => onMessage(readMessage(data))}
    />
  );
}
