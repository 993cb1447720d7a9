import { type Href, useIsFocused, usePreventRemove } from 'expo-router';
import { useEffect } from 'react';

import { heldScreens } from './navigationReset';

/**
 * For a screen whose header arrow goes back within the screen. The iPhone's swipe and the browser's Back then do the
 * same. All other ways out stay open.
 */
export function useBackWithinScreen(goBack: () => void, _below: Href, isOn = true): void {
  const isHeld = useIsFocused() && isOn;
  const letGo = usePreventRemove(isHeld, ({ data: { action }, repeat }) => {
    if (action.type === 'POP') goBack();
    else repeat();
  });

  useEffect(() => {
    if (!isHeld) return;
    heldScreens.add(letGo);
    return () => void heldScreens.delete(letGo);
  }, [isHeld, letGo]);
}
