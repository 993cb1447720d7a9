import { useGlobalAppState } from '@/domain/app-state/useGlobalAppState';

/** The app-wide instance. Other machines may be absent; without this one no dish would carry its allergy warning. */
export function useDietaryPreferencesActor() {
  const { dietaryRestrictionsMachineRef } = useGlobalAppState();
  if (!dietaryRestrictionsMachineRef) throw new Error('The global app state lacks `dietaryRestrictionsMachineRef`');
  return dietaryRestrictionsMachineRef;
}
