import { createContext, type PropsWithChildren, useContext } from 'react';

const GlobalAppStateContext = createContext<Partial<GlobalAppStateRecord> | undefined>(undefined);

/**
 * The machines that live as long as the app. Each topic adds the type of its own, by declaration merging; the shell
 * creates them all.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the topics fill it.
export interface GlobalAppStateRecord {}

type Props = PropsWithChildren<{ machines: Partial<GlobalAppStateRecord> }>;

/** Makes the caller's machines available to all components inside. */
export function GlobalAppStateProvider({ machines, children }: Props) {
  return <GlobalAppStateContext value={machines}>{children}</GlobalAppStateContext>;
}

/** The app's long-lived machines. A machine that isn't running is absent, as in a test. */
export function useGlobalAppState(): Partial<GlobalAppStateRecord> {
  const machines = useContext(GlobalAppStateContext);
  if (!machines) throw new Error('cannot be rendered outside the <GlobalAppState />');
  return machines;
}
