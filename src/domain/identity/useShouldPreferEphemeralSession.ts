import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

/** Whether the sign-in in the browser leaves the accounts alone that the browser remembers. */
export function useShouldPreferEphemeralSession(): boolean {
  return useFeatureFlag('DEZO-2107-auth-use-prefer-ephemeral-session');
}
