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

/** The steps of a reorder whose screens are open, also below other screens. */
function findOpenSteps({ routes }: OpenScreens): ReorderStep[] {
  return routes.flatMap(({ name, state }) => {
    if (checkIfReorderScreen(name)) return stepsByScreen[name];
    return state ? findOpenSteps(state) : [];
  });
}

/**
 * Cancels a reorder when the guest closes its screen in any way. The event names that screen's step, so that a reorder
 * that has moved on to the next step ignores it.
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
