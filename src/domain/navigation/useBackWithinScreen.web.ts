import { type Href, Link, useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { hearStepsFirst } from '@/device/links/keepHistoryInStep';

/** Older browsers don't tell where they are in the tab's history. */
const getHistory = () => (window as Partial<Window>).navigation;

/** Before the tab's first page, Back would leave the app. So the screen below gets an entry of its own there. */
function addEntryBelow(path: string): void {
  const { history, location } = window;
  if (getHistory()?.canGoBack ?? history.length > 1) return;
  const { state } = history;
  const { href } = location;
  history.replaceState(null, '', path);
  history.pushState(state, '', href);
}

/** A page hears of the browser's Back only afterwards. So the browser returns first, and then the screen goes back. */
export function useBackWithinScreen(goBack: () => void, below: Href, isOn = true): void {
  const isHeld = useIsFocused() && isOn;
  const path = Link.resolveHref(below);
  const goBackNow = useEffectEvent(goBack);

  useEffect(() => {
    if (!isHeld) return;
    addEntryBelow(path);
    const getIndex = () => getHistory()?.currentEntry?.index ?? 0;
    const index = getIndex();
    let isReturning = false;
    return hearStepsFirst((event) => {
      const isForward = getIndex() > index;
      if (isForward) return;
      // The router would open the screen below.
      event.stopImmediatePropagation();
      if (isReturning) goBackNow();
      else window.history.forward();
      isReturning = !isReturning;
    });
  }, [isHeld, path]);
}
