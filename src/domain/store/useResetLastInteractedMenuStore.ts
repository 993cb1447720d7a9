import { useGlobalAppState } from '@/domain/app-state/useGlobalAppState';

/** Gives a function that forgets whose menu was open last. */
export function useResetLastInteractedMenuStore(): () => void {
  const { lastInteractedStoreMachineRef } = useGlobalAppState();
  return () => lastInteractedStoreMachineRef?.send({ type: 'RESET_LAST_INTERACTED_MENU_STORE' });
}
