/*
 * Records the reorder in the state machine, reports the full bag to telemetry and then has the
 * warning screen opened. The screen comes after a timeout, so the machine has received the details
 * by then.
 */
import { useGlobalAppState } from '@/domain/app-state/globalAppState';

import type { ReorderDetails } from '../ReorderDetails';
import { reorderLogger } from '../reorderLogger';
import { useReorderTelemetry } from '../useReorderTelemetry';
import { useOpenFirstStep } from './useOpenFirstStep';
import { useReorderNavigation } from './useReorderNavigation';

/** Gives a function that asks a guest with a full bag whether to order anew. */
export function useActiveBagWarning() {
  const { reorderMachineRef } = useGlobalAppState();
  const { existingActiveBagTelemetry } = useReorderTelemetry();
  const { navigateToActiveBagWarning } = useReorderNavigation();
  const openFirstStep = useOpenFirstStep();

  return (details: ReorderDetails): void => {
    reorderLogger.info('Active Bag Warning', details);
    // The type stands after the spread, so no field of the details can replace it.
    reorderMachineRef?.send({ ...details, type: 'ACTIVE_BAG_WARNING' });
    existingActiveBagTelemetry();
    openFirstStep(navigateToActiveBagWarning);
  };
}
