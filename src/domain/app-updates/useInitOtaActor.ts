import { useActorRef } from '@xstate/react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

import { type OtaMachineRef, otaMachine } from './otaMachine';
import { otaService } from './otaService';

/** Runs the update machine for the life of the caller. A new interval holds from the next wait on. */
export function useInitOtaActor(): OtaMachineRef {
  const minutes = useFeatureFlag('DEZO-4466-order-in-app-ota-polling-interval');
  return useActorRef(otaMachine.provide({ delays: { POLLING_INTERVAL: minutes * 60_000 } }), {
    input: { shouldUseLaunchTimeGate: !otaService.isFreshAtStart },
  });
}
