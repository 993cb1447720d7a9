import { useContext } from 'react';

import { LaunchDarklyProviderContext, type LaunchDarklyState } from './LaunchDarklyProviderContext';

export function useLaunchDarkly(): LaunchDarklyState {
  return useContext(LaunchDarklyProviderContext);
}
