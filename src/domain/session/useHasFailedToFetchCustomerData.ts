import { useAuthState } from './useAuthState';

/** Whether the last sign-in ended without a customer. */
export function useHasFailedToFetchCustomerData(): boolean {
  return useAuthState((state) => state.context.news === 'customer-unavailable');
}
