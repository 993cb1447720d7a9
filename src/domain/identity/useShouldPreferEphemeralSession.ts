import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

/** Whether the browser's sign-in ignores the accounts that the browser remembers. */
export function useShouldPreferEphemeralSession(): boolean {
  return useFeatureFlag('DEZO-2107-auth-use-prefer-ephemeral-session');
}
