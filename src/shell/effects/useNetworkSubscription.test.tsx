/*
 * Runs the real state machine and provider with a mocked network hook, and reads the machine's
 * state after each change of the network.
 */
import { renderHook } from '@testing-library/react';
import { useNetworkState } from 'expo-network';
import { createActor } from 'xstate';

import { GlobalAppStateProvider } from '@/domain/app-state/globalAppState';

import { networkMonitorMachine, useNetworkSubscription } from './networkMonitor';

jest.mock('expo-network', () => ({ useNetworkState: jest.fn() }));

it('knows whether the device is online', () => {
  const networkMonitorMachineRef = createActor(networkMonitorMachine).start();
  const network = jest.mocked(useNetworkState).mockReturnValue({});
  const { rerender } = renderHook(useNetworkSubscription, {
    wrapper: ({ children }) => (
      <GlobalAppStateProvider machines={{ networkMonitorMachineRef }}>{children}</GlobalAppStateProvider>
    ),
  });
  // While reachability is undefined no event is sent, so the first `online` is the machine's
  // initial state. Going offline before the last step shows that the machine also finds its way
  // back.
  const states = [undefined, false, true].map((isInternetReachable) => {
    network.mockReturnValue({ isInternetReachable });
    rerender();
    return networkMonitorMachineRef.getSnapshot().value;
  });
  expect(states).toEqual(['online', 'offline', 'online']);
});
