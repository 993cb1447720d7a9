import { type Href, Link, useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { addEntryBelow, hearStepsFirst } from '@/device/links/keepHistoryInStep';

/** In ms. When the guest presses Back twice, the second press may cancel the browser's return. */
const RETURN_INTERVAL = 400;

/** A page hears of the browser's Back only afterwards. So the browser returns first, and then the screen goes back. */
export function useBackWithinScreen(goBack: () => void, below: Href, isOn = true): void {
  const isHeld = useIsFocused() && isOn;
  const path = Link.resolveHref(below);
  const goBackNow = useEffectEvent(goBack);

  useEffect(() => {
    if (!isHeld) return;
    addEntryBelow(path);
    let distance = 0;
    let timer: ReturnType<typeof setInterval> | undefined;
    const comeBack = () => window.history.forward();
    const stopHearing = hearStepsFirst((steps) => {
      const isForward = distance + steps > 0;
      if (isForward) return false;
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
  }, [isHeld, path]);
}
