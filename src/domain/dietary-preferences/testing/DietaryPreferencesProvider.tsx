import type { PropsWithChildren } from 'react';

import { GlobalAppStateProvider, useGlobalAppState } from '@/domain/app-state/globalAppState';
import { useEssentialMachines } from '@/domain/session/EssentialMachinesProvider';

import { useResetDietaryRestrictionsOnLogout } from '../dietaryPreferencesState';
import { useInitializeDietaryPreferences } from '../useInitializeDietaryPreferences';
import { useInitializeDietaryPreferencesActor } from '../useInitializeDietaryPreferencesActor';

function Content({ children }: PropsWithChildren) {
  useInitializeDietaryPreferences();
  useResetDietaryRestrictionsOnLogout();
  return children;
}

/** Adds the customer's dietary preferences to the machines that a test runs already. */
export function DietaryPreferencesProvider({ children }: PropsWithChildren) {
  const machines = {
    ...useGlobalAppState(),
    dietaryRestrictionsMachineRef: useInitializeDietaryPreferencesActor(useEssentialMachines()),
  };
  return (
    <GlobalAppStateProvider machines={machines}>
      <Content>{children}</Content>
    </GlobalAppStateProvider>
  );
}
