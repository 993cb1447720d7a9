import { usePathname, useRouter } from 'expo-router';

import { useGlobalAppState } from '@/domain/app-state/globalAppState';

import type { ReorderDetails } from '../ReorderDetails';
import { reorderLogger } from '../reorderLogger';
import { useReorderState } from '../useReorderState';
import { useReorderTelemetry } from '../useReorderTelemetry';
import { useReorderNavigation } from './useReorderNavigation';

/** Gives a function that opens the first screen of a reorder. If the bag is open, it is closed first. */
function useOpenFirstStep(): (open: () => void) => void {
  const router = useRouter();
  const isBagOpen = usePathname() === '/bag';

  return (open) => {
    if (isBagOpen) router.back();
    // After the timeout, the bag is closed, and a menu below has finished its own check.
    setTimeout(open);
  };
}

/**
 * Gives a function that asks a guest with a full cart whether to order anew. It is the first step, but may come again
 * when another phone fills the cart during a later one.
 */
export function useActiveBagWarning() {
  const { reorderMachineRef } = useGlobalAppState();
  const { currentStep } = useReorderState();
  const { existingActiveBagTelemetry } = useReorderTelemetry();
  const { navigateToActiveBagWarning, replaceWithActiveBagWarning } = useReorderNavigation();
  const openFirstStep = useOpenFirstStep();

  return (details: ReorderDetails): void => {
    reorderLogger.info('Active Bag Warning', details);
    reorderMachineRef?.send({ type: 'CANCEL_REORDER' });
    reorderMachineRef?.send({ ...details, type: 'ACTIVE_BAG_WARNING' });
    existingActiveBagTelemetry();
    if (currentStep === 'idle') openFirstStep(navigateToActiveBagWarning);
    else replaceWithActiveBagWarning();
  };
}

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
    if (currentStep === 'locationConfirmation') changeLocationTelemetry(known);
    if (currentStep !== 'idle') {
      replaceWithChangeLocation();
      return;
    }
    startReorderTelemetry(known, 'confirm_location', details?.userInitiated);
    openFirstStep(navigateToChangeLocation);
  };
}

interface ConfirmLocationOptions {
  /** "menu" when the menu itself has asked. */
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
    if (currentStep !== 'idle') {
      replaceWithConfirmLocation(options);
      return;
    }
    startReorderTelemetry(details ?? previousEvent, 'confirm_location', details?.userInitiated);
    openFirstStep(() => navigateToConfirmLocation(options));
  };
}
