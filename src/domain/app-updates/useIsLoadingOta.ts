import { useSelector } from '@xstate/react';

import { useOtaMachine } from './OtaMachineContext';

/** Whether the start of the app waits for the first look for an update. */
export function useIsLoadingOta(): boolean {
  return useSelector(useOtaMachine(), (state) => state.hasTag('loading'));
}
