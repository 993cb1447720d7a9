import { authLogger } from './authLogger';
import { useEssentialMachines } from './useEssentialMachines';

export function useSendLogoutToAuthMachine(): (csrfToken?: string) => void {
  const { authMachineRef } = useEssentialMachines();
  return (csrfToken) => {
    authLogger.debug('sending LOGOUT event to AuthMachine');
    authMachineRef.send({ type: 'LOGOUT', csrfToken });
  };
}
