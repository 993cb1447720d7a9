import type { CombinedError } from '@urql/core';
import { type RefObject, useRef } from 'react';

/** Asks the firewall for a token. A hidden page provides the function; until then there is no token. */
export type AwsWafTokenRef = RefObject<() => Promise<string>>;

export function useAwsWafTokenRef(): AwsWafTokenRef {
  return useRef(async () => '');
}

/** Whether the firewall refused a request because it wants proof of a person. */
export function checkIfAwsWafChallengeError(error?: CombinedError): boolean {
  const response: Response | undefined = error?.response;
  return response?.headers?.get('x-amzn-waf-action') != null;
}
