import { redirectSystemPath as redirectSignIn } from '@/services/identity/redirects';
import { checkIfPaymentReturn } from '@/services/payments/returnUrls';

type SystemPath = Parameters<typeof redirectSignIn>[0];

/** Keeps the router from opening responses to a running app as screens. The code that has asked waits for them. */
export function redirectSystemPath(systemPath: SystemPath): string {
  return !systemPath.initial && checkIfPaymentReturn(systemPath.path) ? '' : redirectSignIn(systemPath);
}
