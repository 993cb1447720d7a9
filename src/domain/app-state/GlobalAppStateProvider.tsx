import type { PropsWithChildren } from 'react';

import { GlobalAppStateContext } from './GlobalAppStateContext';
import type { GlobalAppStateRecord } from './GlobalAppStateRecord';

type Props = PropsWithChildren<{ machines: Partial<GlobalAppStateRecord> }>;

/** Offers the machines that its caller runs to everything inside. */
export function GlobalAppStateProvider({ machines, children }: Props) {
  return <GlobalAppStateContext value={machines}>{children}</GlobalAppStateContext>;
}
