import { type RefObject, useRef } from 'react';

import { getEnvVars } from '@/common/settings/getEnvVars';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { checkIfBesideSandbox } from '@/services/outside/requests';

/** Asks the firewall for a token. A hidden page provides the function; until then there is no token. */
export type AwsWafTokenRef = RefObject<() => Promise<string>>;

export function useAwsWafTokenRef(): AwsWafTokenRef {
  return useRef(async () => '');
}

/** Whether the app asks for tokens. Without the address of a firewall's script, only the sandbox has one. */
export function useIsFirewallOn(): boolean {
  const isFlagOn = useFeatureFlag('DEZO-5071-aws-waf-enabled');
  return isFlagOn && (getEnvVars().AWS_WAF_CHALLENGE_URL !== undefined || checkIfBesideSandbox());
}
