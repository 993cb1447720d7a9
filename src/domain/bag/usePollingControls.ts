import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { useClient } from 'urql';

import { useAppState } from '@/device/useAppState';
import { useBrowserEventListener } from '@/device/useBrowserEventListener';
import { useReturn } from '@/device/useReturn';
import { getBagQueue } from '@/domain/cart/bagQueue';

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

interface NewsOfCart {
  readCartAgain: () => void;
  /** Only then does the bag take in what it reads. */
  isAtRest: boolean;
}

/**
 * Shows whoever comes back to the bag what another window has made of it, and whoever is there what a change has made
 * of it that seemed lost.
 */
export function useCartOfElsewhere({ readCartAgain, isAtRest }: NewsOfCart): void {
  const isFocused = useIsFocused();
  const read = () => {
    if (isFocused) readCartAgain();
  };
  useReturn(read);
  // Of two windows side by side, both are in front all the time.
  useBrowserEventListener(window, 'focus', read);

  const { onLateChange } = getBagQueue(useClient());
  const [hasLateChange, setHasLateChange] = useState(false);
  useEffect(() => onLateChange(() => setHasLateChange(true)), [onLateChange]);
  const readLateChange = useEffectEvent(() => {
    setHasLateChange(false);
    read();
  });
  useEffect(() => {
    if (hasLateChange && isAtRest) readLateChange();
  }, [hasLateChange, isAtRest]);
}
