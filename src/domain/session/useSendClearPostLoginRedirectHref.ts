import { useEssentialMachines } from './useEssentialMachines';

export function useSendClearPostLoginRedirectHref(): () => void {
  const { authMachineRef } = useEssentialMachines();
  return () => authMachineRef.send({ type: 'CLEAR_POST_LOGIN_REDIRECT_HREF' });
}
