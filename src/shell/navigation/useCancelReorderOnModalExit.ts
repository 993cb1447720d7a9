import { useRootNavigationState } from 'expo-router';
import { useEffect, useRef } from 'react';

import { useGlobalAppState } from '@/domain/app-state/globalAppState';

const stepsByScreen = {
  'reorder-active-bag-warning/index': 'activeBagWarning',
  'reorder-change-location/index': 'locationSearch',
  'reorder-confirm-location/index': 'locationConfirmation',
  'reorder-conflict-review/index': 'conflictReview',
} as const;

type ReorderScreen = keyof typeof stepsByScreen;
type ReorderStep = (typeof stepsByScreen)[ReorderScreen];

interface OpenScreens {
  routes: readonly { name: string; state?: OpenScreens }[];
}

const checkIfReorderScreen = (name: string): name is ReorderScreen => name in stepsByScreen;

/** The steps whose screens are open, also those below other screens. */
function findOpenSteps({ routes }: OpenScreens): ReorderStep[] {
  return routes.flatMap(({ name, state }) => {
    if (checkIfReorderScreen(name)) return stepsByScreen[name];
    return state ? findOpenSteps(state) : [];
  });
}

/**
 * Ends a reorder whose screen was closed, in whatever way. The event names that screen's step: a reorder that has gone
 * on to the next one ignores it.
 */
export function useCancelReorderOnModalExit(): void {
  const { reorderMachineRef } = useGlobalAppState();
  const openSteps = findOpenSteps(useRootNavigationState());
  const lastSteps = useRef(openSteps);

  useEffect(() => {
    for (const step of lastSteps.current) {
      if (!openSteps.includes(step)) reorderMachineRef?.send({ type: 'CANCEL_REORDER', step });
    }
    lastSteps.current = openSteps;
  });
}
