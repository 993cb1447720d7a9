import type { PropsWithChildren } from 'react';

import { OtaMachineContext } from './OtaMachineContext';
import { useInitOtaActor } from './useInitOtaActor';

/** Looks for updates for as long as it is mounted. */
export function OtaMachineProvider({ children }: PropsWithChildren) {
  return <OtaMachineContext value={useInitOtaActor()}>{children}</OtaMachineContext>;
}
