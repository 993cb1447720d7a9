import { config } from './config';

/** Whether an address is the identity provider's response to a sign-in, and not a link to the sign-in screen. */
export function isProviderResponse(url: string): boolean {
  return url.startsWith(config.redirectUri) && /[?&](code|error)=/.test(url);
}
