/*
 * Puts the confirmation of the place on screen, either as the start of a reorder or instead of its
 * current step. Callers may leave out the details; telemetry then falls back to those of the
 * previous event.
 */
import { useGlobalAppState } from '@/domain/app-state/globalAppState';

import type { ReorderDetails } from '../ReorderDetails';
import { reorderLogger } from '../reorderLogger';
import { useReorderState } from '../useReorderState';
import { useReorderTelemetry } from '../useReorderTelemetry';
import { useOpenFirstStep } from './useOpenFirstStep';
import { useReorderNavigation } from './useReorderNavigation';

interface ConfirmLocationOptions {
  /** "menu" when a menu asks by itself. */
  referrer?: string;
}

/** Gives a function that has the guest confirm the place of the reorder. */
export function useConfirmLocation() {
  const { reorderMachineRef } = useGlobalAppState();
  const { currentStep, previousEvent } = useReorderState();
  const { startReorderTelemetry } = useReorderTelemetry();
  const { navigateToConfirmLocation, replaceWithConfirmLocation } = useReorderNavigation();
  const openFirstStep = useOpenFirstStep();

  return (details?: ReorderDetails, options?: ConfirmLocationOptions): void => {
    reorderLogger.info('Confirm Location', details);
    reorderMachineRef?.send({ ...details, type: 'CONFIRM_LOCATION' });
    // A running reorder has reported its start already, so it only swaps screens.
    if (currentStep !== 'idle') {
      replaceWithConfirmLocation(options);
      return;
    }
    startReorderTelemetry(details ?? previousEvent, 'confirm_location', details?.userInitiated);
    // The closure carries the options past the timeout, so a referrer still reaches the route,
    // where cancelling reads it.
    openFirstStep(() => navigateToConfirmLocation(options));
  };
}
