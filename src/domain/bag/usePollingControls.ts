import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useAppState } from '@/device/useAppState';
import { useBrowserEventListener } from '@/device/useBrowserEventListener';
import { useReturn } from '@/device/useReturn';

interface Polling {
  start: () => void;
  stop: () => void;
}

/** Keeps something fresh while the calling screen is in front of the guest, and nobody looks elsewhere. */
function usePollingWhileSeen(polling: Polling): void {
  const isFocused = useIsFocused();
  const isSeen = useAppState() === 'active' && isFocused;
  const start = useEffectEvent(polling.start);
  const stop = useEffectEvent(polling.stop);

  useEffect(() => {
    if (!isSeen) return;
    start();
    return () => stop();
  }, [isSeen]);
}

interface WantedTimesPolling {
  startWantedTimesPolling: () => void;
  stopWantedTimesPolling: () => void;
}

export function useWantedTimePollingControl(polling: WantedTimesPolling): void {
  usePollingWhileSeen({ start: polling.startWantedTimesPolling, stop: polling.stopWantedTimesPolling });
}

interface BagCartPolling {
  startBagCartPolling: () => void;
  stopBagCartPolling: () => void;
}

export function useBagCartPollingControl(polling: BagCartPolling): void {
  usePollingWhileSeen({ start: polling.startBagCartPolling, stop: polling.stopBagCartPolling });
}

/** Shows whoever comes back to the bag what another window has made of it. */
export function useCartOfElsewhere({ readCartAgain }: { readCartAgain: () => void }): void {
  const isFocused = useIsFocused();
  const read = () => {
    if (isFocused) readCartAgain();
  };
  useReturn(read);
  // Of two windows side by side, both are in front all the time.
  useBrowserEventListener(window, 'focus', read);
}
