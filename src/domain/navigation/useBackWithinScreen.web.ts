import { type Href, Link, useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { addEntryBelow, hearStepsFirst } from '@/device/links/keepHistoryInStep';
import { findTopRegion } from '@/plinth/focus/openRegions';
import { useModalContext } from '@/plinth/modals/ModalProvider';

/** In ms. When the guest presses Back twice, the second press may cancel the browser's return. */
const RETURN_INTERVAL = 400;

/**
 * A page hears of the browser's Back only afterwards. So the browser returns first, and then the screen goes back. What
 * is open in the screen closes before that, as with a phone's back button.
 */
export function useBackWithinScreen(goBack: () => void, below: Href, isOn = true): void {
  const isFocused = useIsFocused();
  const hasDialog = useModalContext()?.hasActiveModal ?? false;
  const needsEntryBelow = isFocused && (isOn || hasDialog);
  const path = Link.resolveHref(below);
  const checkIfHeld = useEffectEvent(() => isOn || findTopRegion() !== undefined);
  const goBackNow = useEffectEvent(() => {
    const region = findTopRegion();
    if (region) region.close();
    else if (isOn) goBack();
  });

  useEffect(() => {
    if (needsEntryBelow) addEntryBelow(path);
  }, [needsEntryBelow, path]);

  useEffect(() => {
    if (!isFocused) return;
    let distance = 0;
    let timer: ReturnType<typeof setInterval> | undefined;
    const comeBack = () => window.history.forward();
    const stopHearing = hearStepsFirst((steps) => {
      const isForward = distance + steps > 0;
      if (isForward || (distance === 0 && !checkIfHeld())) return false;
      distance += steps;
      clearInterval(timer);
      if (distance === 0) {
        goBackNow();
      } else {
        comeBack();
        timer = setInterval(comeBack, RETURN_INTERVAL);
      }
      return true;
    });
    return () => {
      stopHearing();
      clearInterval(timer);
    };
  }, [isFocused]);
}
