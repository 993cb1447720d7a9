import type { CombinedError } from '@urql/core';
import { type RefObject, useRef } from 'react';

/** Asks the firewall for a token. A hidden page puts the real question in; until then there is no token. */
export type AwsWafTokenRef = RefObject<() => Promise<string>>;

export function useAwsWafTokenRef(): AwsWafTokenRef {
  return useRef(async () => '');
}

/** Whether the firewall wants to see a person first. */
export function checkIfAwsWafChallengeError(error?: CombinedError): boolean {
  const response: Response | undefined = error?.response;
  return response?.headers?.get('x-amzn-waf-action') != null;
}
