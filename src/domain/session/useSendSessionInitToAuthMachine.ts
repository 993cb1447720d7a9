import { authLogger } from './authLogger';
import { useEssentialMachines } from './useEssentialMachines';

/** Tells the auth machine, once at the start, whose session it is. */
export function useSendSessionInitToAuthMachine(): (isLoggedIn: boolean, csrf: string) => void {
  const { authMachineRef } = useEssentialMachines();
  return (isLoggedIn, csrf) => {
    authLogger.debug('isLoggedIn', isLoggedIn);
    authMachineRef.send({ type: isLoggedIn ? 'INIT_LOGGED_IN_SESSION' : 'INIT_GUEST_SESSION', csrfToken: csrf });
  };
}
