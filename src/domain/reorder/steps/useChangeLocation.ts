/*
 * Moves a reorder on to the search for a place. The state machine gets the event first; then the
 * search replaces the screen of a running reorder, or opens as the first screen of a new one,
 * which also reports the start.
 */
import { useGlobalAppState } from '@/domain/app-state/globalAppState';

import type { ReorderDetails } from '../ReorderDetails';
import { reorderLogger } from '../reorderLogger';
import { useReorderState } from '../useReorderState';
import { useReorderTelemetry } from '../useReorderTelemetry';
import { useOpenFirstStep } from './useOpenFirstStep';
import { useReorderNavigation } from './useReorderNavigation';

/** Gives a function that has the guest search for another place. */
export function useChangeLocation() {
  const { reorderMachineRef } = useGlobalAppState();
  const { currentStep, previousEvent } = useReorderState();
  const { changeLocationTelemetry, startReorderTelemetry } = useReorderTelemetry();
  const { navigateToChangeLocation, replaceWithChangeLocation } = useReorderNavigation();
  const openFirstStep = useOpenFirstStep();

  return (details?: ReorderDetails): void => {
    reorderLogger.info('Change Location', details);
    reorderMachineRef?.send({ ...details, type: 'CHANGE_LOCATION' });
    const known = details ?? previousEvent;
    // The step was read at render, before the event above, so it still names the screen that the
    // guest is leaving.
    if (currentStep === 'locationConfirmation') changeLocationTelemetry(known);
    if (currentStep !== 'idle') {
      replaceWithChangeLocation();
      return;
    }
    startReorderTelemetry(known, 'confirm_location', details?.userInitiated);
    openFirstStep(navigateToChangeLocation);
  };
}
