import type { RefObject } from 'react';

import { getEnvVars } from '@/common/settings/getEnvVars';
import { getSandboxUrl } from '@/services/outside/requests';

/** The script of the firewall's vendor. It gives a page the function `AwsWafIntegration.getToken`. */
export const AWS_WAF_CHALLENGE_URL = getEnvVars().AWS_WAF_CHALLENGE_URL ?? getSandboxUrl('/firewall/challenge.js').href;

export interface FirewallPageHandle {
  /** Asks for a token, which comes as a message with the same number. */
  requestToken: (request: number) => void;
}

export interface FirewallPageMessage {
  eventName?: unknown;
  request?: unknown;
  token?: unknown;
  error?: unknown;
}

export interface FirewallPageProps {
  ref: RefObject<FirewallPageHandle | null>;
  /** The site that a phone's page belongs to. */
  baseUrl: string;
  onMessage: (message: FirewallPageMessage) => void;
}
