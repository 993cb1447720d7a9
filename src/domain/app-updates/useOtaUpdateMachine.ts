/*
 * Turns the machine's state into plain values. Each has its own selector, so a change in the
 * machine renders the caller anew only if one of them differs.
 */
import { useSelector } from '@xstate/react';

import { useOtaMachine } from './OtaMachineContext';

/** What the update dialog shows, and the way to answer it. */
export function useOtaUpdateMachine() {
  const otaMachineRef = useOtaMachine();
  return {
    availableUpdate: useSelector(otaMachineRef, (state) => state.context.availableUpdate),
    updateState: {
      hasPendingUpdate: useSelector(otaMachineRef, (state) => state.matches('updateReady')),
      isRestartingApp: useSelector(otaMachineRef, (state) => state.matches('restarting')),
      hasFailedToRestartApp: useSelector(otaMachineRef, (state) => state.matches('restartFailed')),
    },
    // The machine takes these events only in 'updateReady' and drops them elsewhere.
    send: (type: 'RESTART' | 'UPDATE_LATER') => otaMachineRef.send({ type }),
  };
}
