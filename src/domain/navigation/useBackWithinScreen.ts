import { useIsFocused, useNavigationContainerRef, usePreventRemove } from 'expo-router';

import { useBrowserEventListener } from '@/device/useBrowserEventListener';

/**
 * For a screen whose header arrow goes back within the screen. The browser's Back and the iPhone's swipe then do the
 * same. All other ways out stay open.
 */
export function useBackWithinScreen(goBack: () => void, isOn = true): void {
  const navigation = useNavigationContainerRef();
  const isHeld = useIsFocused() && isOn;
  // The router makes the browser ask before each reload. This listener prevents that, so it must come first.
  useBrowserEventListener(
    window,
    'beforeunload',
    (event) => event.stopImmediatePropagation(),
    { capture: true },
    !isHeld,
  );
  usePreventRemove(isHeld, ({ data: { action }, repeat }) => {
    // The browser's Back replaces all open screens by the earlier ones, which the router reports as a reset.
    const isByBrowser = action.type === 'RESET' && action.target === navigation.getRootState().key;
    if (isByBrowser || action.type === 'POP') goBack();
    else repeat();
  });
}
