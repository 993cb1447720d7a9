import { useLayoutEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { getEnvVars } from '@/common/settings/getEnvVars';
import type { AwsWafTokenRef } from '@/domain/gift-cards/awsWafToken';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { EmbeddedPage } from '@/plinth/embedded-page/EmbeddedPage';
import type { EmbeddedPageHandle } from '@/plinth/embedded-page/EmbeddedPageProps';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { getSandboxUrl } from '@/services/outside/requests';

const { AWS_WAF_CHALLENGE_URL = getSandboxUrl('/firewall/challenge.js').href } = getEnvVars();

/** The firewall accepts only pages of the order API's own site. */
const BASE_URL = /^https?:\/\/[^/]+/i.exec(getEnvVars().GRAPHQL_ENDPOINT ?? '')?.[0] ?? getSandboxUrl('/').origin;

const page = {
  baseUrl: BASE_URL,
  html: `<!doctype html>
<html>
  <head>
    <meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
    <script defer id="aws-waf-challenge-script" src="${AWS_WAF_CHALLENGE_URL}"></script>
    <script>
      const send = (eventName, payload = {}) => {
        const message = JSON.stringify({ eventName, ...payload });
        if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(message);
        else window.parent.postMessage(message, window.origin);
      };
      // A card that a link brings is redeemed at once, when the firewall's script may still be on its way.
      const ready = new Promise((resolve) => window.addEventListener('load', resolve));
      window.requestToken = async (request) => {
        try {
          await ready;
          send('TOKEN', { request, token: await AwsWafIntegration.getToken() });
        } catch (error) {
          send('ERROR', { request, error: String(error) });
        }
      };
    </script>
  </head>
  <body></body>
</html>`,
};

/** The time in ms to wait for a token. Without one, the order API decides about the request. */
const PATIENCE = 3000;

interface Message {
  eventName?: unknown;
  request?: unknown;
  token?: unknown;
}

function readMessage(data: string): Message {
  try {
    const message: unknown = JSON.parse(data || '{}');
    return typeof message === 'object' && message !== null ? message : {};
  } catch {
    return {};
  }
}

/** A hidden page that gets the tokens with which requests pass the firewall. */
export function AwsWafWebView({ generateAwsWafTokenRef }: { generateAwsWafTokenRef: AwsWafTokenRef }) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { push } = useNoticeBannersStackContext();
  const webView = useRef<EmbeddedPageHandle>(null);
  const [requests] = useState(() => ({
    count: 0,
    latestToken: '',
    waiting: new Map<unknown, (token: string) => void>(),
  }));

  const debug = (details: object) => track('waf.token.debug', { ...details, AWS_WAF_CHALLENGE_URL, BASE_URL });

  const requestToken = () =>
    new Promise<string>((resolve) => {
      requests.count += 1;
      const request = requests.count;
      const finish = (token: string) => {
        clearTimeout(timer);
        requests.waiting.delete(request);
        resolve(token);
      };
      // An older token may have run out, but it is better than none.
      const timer = setTimeout(() => {
        debug({ error: 'AWS Token not available yet' });
        finish(requests.latestToken);
      }, PATIENCE);
      requests.waiting.set(request, finish);
      debug({ requestingToken: true });
      webView.current?.injectJavaScript(`window.requestToken(${request}); true;`);
    });

  useLayoutEffect(() => {
    generateAwsWafTokenRef.current = requestToken;
  });
  useLayoutEffect(
    () => () => {
      generateAwsWafTokenRef.current = async () => '';
    },
    [generateAwsWafTokenRef],
  );

  const handleMessage = (data: string) => {
    const { token, ...message } = readMessage(data);
    debug({ message });
    if (message.eventName === 'TOKEN' && typeof token === 'string' && token) {
      requests.latestToken = token;
      requests.waiting.get(message.request)?.(token);
    }
    if (message.eventName === 'ERROR') {
      const text = { id: 'wZIHU5', defaultMessage: 'Something went wrong, try again in a few moments...' };
      push({ palette: 'caution', text: formatMessage(text) });
    }
  };

  return (
    <View aria-hidden style={styles.hidden}>
      <EmbeddedPage ref={webView} title="Firewall" source={page} onMessage={handleMessage} />
    </View>
  );
}

const styles = StyleSheet.create({
  // The page only runs while it has a size.
  hidden: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0, pointerEvents: 'none' },
});
