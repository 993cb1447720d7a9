import { redirectSystemPath as redirectSignIn } from '@/services/identity/redirects';
import { checkIfPaymentReturn } from '@/services/payments/returnUrls';

type SystemPath = Parameters<typeof redirectSignIn>[0];

/** Keeps the router from following answers to a running app: whoever has asked waits for them, on the screen that shows. */
export function redirectSystemPath(systemPath: SystemPath): string {
  return !systemPath.initial && checkIfPaymentReturn(systemPath.path) ? '' : redirectSignIn(systemPath);
}
