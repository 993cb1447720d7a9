import { useNetworkState } from 'expo-network';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useAppState } from './useAppState';

/** Runs when the app comes back to the foreground or online, as the screen's data may be out of date by then. */
export function useReturn(onReturn: () => void): void {
  useAppState({ onVisible: onReturn });

  const { isInternetReachable } = useNetworkState();
  const wasOffline = useRef(false);
  const handleReconnection = useEffectEvent(onReturn);
  useEffect(() => {
    if (isInternetReachable && wasOffline.current) handleReconnection();
    wasOffline.current = isInternetReachable === false;
  }, [isInternetReachable]);
}
