import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { useClient } from 'urql';

import { useAppState } from '@/device/useAppState';
import { useBrowserEventListener } from '@/device/useBrowserEventListener';
import { useReturn } from '@/device/useReturn';
import { getCartQueue } from '@/domain/cart/cartQueue';

interface Polling {
  start: () => void;
  stop: () => void;
}

/** Polls while the calling screen is in front and the app is active. */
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
  /** The bag accepts new data only when it is at rest. */
  isAtRest: boolean;
}

/**
 * Reads the cart again when the guest comes back to the bag, as another window may have changed it, and when a change
 * that seemed lost has come through.
 */
export function useCartOfElsewhere({ readCartAgain, isAtRest }: NewsOfCart): void {
  const [mayHaveNews, setMayHaveNews] = useState(false);
  const expectNews = () => setMayHaveNews(true);
  useReturn(expectNews);
  // When two windows are side by side, both count as visible. So the window's focus counts, too.
  useBrowserEventListener(window, 'focus', expectNews);
  const { onLateChange } = getCartQueue(useClient());
  useEffect(() => onLateChange(() => setMayHaveNews(true)), [onLateChange]);

  const canTakeNews = useIsFocused() && isAtRest;
  const read = useEffectEvent(() => {
    setMayHaveNews(false);
    readCartAgain();
  });
  useEffect(() => {
    if (mayHaveNews && canTakeNews) read();
  }, [mayHaveNews, canTakeNews]);
}
