import { useActorRef, useSelector } from '@xstate/react';
import { useIsFocused } from 'expo-router';
import { createContext, type PropsWithChildren, useContext, useEffect } from 'react';
import { AppState } from 'react-native';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

import { type OtaMachineRef, otaMachine } from './otaMachine';
import { otaService } from './otaService';

/** Looks for updates for as long as it is mounted. */
export function OtaMachineProvider({ children }: PropsWithChildren) {
  return <OtaMachineContext value={useInitOtaActor()}>{children}</OtaMachineContext>;
}

/** Runs the update machine for the life of the caller. A new interval holds from the next wait on. */
export function useInitOtaActor(): OtaMachineRef {
  const minutes = useFeatureFlag('DEZO-4466-order-in-app-ota-polling-interval');
  return useActorRef(otaMachine.provide({ delays: { POLLING_INTERVAL: minutes * 60_000 } }), {
    input: { shouldUseLaunchTimeGate: !otaService.isFreshAtStart },
  });
}

const OtaMachineContext = createContext<OtaMachineRef | undefined>(undefined);

function useOtaMachine(): OtaMachineRef {
  const otaMachineRef = useContext(OtaMachineContext);
  if (!otaMachineRef) throw new Error('useOtaMachine must be used within <OtaMachineProvider />');
  return otaMachineRef;
}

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
    send: (type: 'RESTART' | 'UPDATE_LATER') => otaMachineRef.send({ type }),
  };
}

/** Whether the app's start still waits for the first check for an update. */
export function useIsLoadingOta(): boolean {
  return useSelector(useOtaMachine(), (state) => state.hasTag('loading'));
}

/** Looks for an update whenever the caller's screen gets focus, unless that was done a moment ago. */
export function useOtaOnScreenFocus(): void {
  const otaMachineRef = useOtaMachine();
  const isFocused = useIsFocused();

  useEffect(() => {
    if (isFocused) otaMachineRef.send({ type: 'CHECK' });
  }, [otaMachineRef, isFocused]);
}

/** Makes up for the check that fell due while the app was in the background. */
export function useStartOtaObserver(): void {
  const otaMachineRef = useOtaMachine();

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') otaMachineRef.send({ type: 'FOREGROUND' });
    });
    return () => subscription.remove();
  }, [otaMachineRef]);
}
