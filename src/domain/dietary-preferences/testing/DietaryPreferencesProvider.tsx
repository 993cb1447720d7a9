import type { PropsWithChildren } from 'react';

import { GlobalAppStateProvider } from '@/domain/app-state/GlobalAppStateProvider';
import { useGlobalAppState } from '@/domain/app-state/useGlobalAppState';
import { useEssentialMachines } from '@/domain/session/useEssentialMachines';

import { useInitializeDietaryPreferences } from '../useInitializeDietaryPreferences';
import { useInitializeDietaryPreferencesActor } from '../useInitializeDietaryPreferencesActor';
import { useResetDietaryRestrictionsOnLogout } from '../useResetDietaryRestrictionsOnLogout';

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
