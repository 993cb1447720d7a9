import { authLogger } from './authLogger';
import { useEssentialMachines } from './useEssentialMachines';

interface Login {
  csrf?: string;
  postLoginRedirectHref?: string;
}

export function useSendLoginToAuthMachine(): (login?: Login) => void {
  const { authMachineRef } = useEssentialMachines();
  return ({ csrf, postLoginRedirectHref } = {}) => {
    authLogger.debug('sending LOGIN event to AuthMachine');
    authMachineRef.send({ type: 'LOGIN', csrfToken: csrf, postLoginRedirectHref });
  };
}
