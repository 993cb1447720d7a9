import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getEnvVars } from '@/common/settings/getEnvVars';
import type { AwsWafTokenRef } from '@/domain/gift-cards/awsWafToken';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { getSandboxUrl } from '@/services/outside/requests';

import { FirewallPage } from './FirewallPage';
import { AWS_WAF_CHALLENGE_URL, type FirewallPageHandle, type FirewallPageMessage } from './FirewallPageProps';

/** The firewall accepts only pages of the order API's own site. */
const BASE_URL = /^https?:\/\/[^/]+/i.exec(getEnvVars().GRAPHQL_ENDPOINT ?? '')?.[0] ?? getSandboxUrl('/').origin;

/** The time in ms to wait for a token. Without one, the order API decides about the request. */
const PATIENCE = 3000;

/** A hidden page that gets the tokens with which requests pass the firewall. */
export function AwsWafWebView({ generateAwsWafTokenRef }: { generateAwsWafTokenRef: AwsWafTokenRef }) {
  const { track } = useTelemetry();
  const page = useRef<FirewallPageHandle>(null);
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
      page.current?.requestToken(request);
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

  const handleMessage = ({ token, ...message }: FirewallPageMessage) => {
    debug({ message });
    if (message.eventName === 'TOKEN' && typeof token === 'string' && token) {
      requests.latestToken = token;
      requests.waiting.get(message.request)?.(token);
    }
  };

  return (
    <View aria-hidden style={styles.hidden}>
      <FirewallPage ref={page} baseUrl={BASE_URL} onMessage={handleMessage} />
    </View>
  );
}

const styles = StyleSheet.create({
  // The page only runs while it has a size.
  hidden: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0, pointerEvents: 'none' },
});
