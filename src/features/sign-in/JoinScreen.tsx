/*
 * Draws nothing itself; its whole work is the hook's.
 */
import { useAzureAuthScreenRedirect } from '@/domain/identity/useAzureAuthScreenRedirect';

export function JoinScreen() {
  useAzureAuthScreenRedirect();
  return null;
}
