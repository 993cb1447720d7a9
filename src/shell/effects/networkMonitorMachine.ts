import { type ActorRefFrom, setup } from 'xstate';

/** Knows whether the device reaches the internet. It counts as online until the device says otherwise. */
export const networkMonitorMachine = setup({
  types: { events: {} as { type: 'ONLINE' | 'OFFLINE' } },
}).createMachine({
  id: 'network-monitor',
  initial: 'online',
  on: { ONLINE: '.online', OFFLINE: '.offline' },
  states: { online: {}, offline: {} },
});

declare module '@/domain/app-state/globalAppState' {
  interface GlobalAppStateRecord {
    networkMonitorMachineRef: ActorRefFrom<typeof networkMonitorMachine>;
  }
}
