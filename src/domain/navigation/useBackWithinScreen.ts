import { useIsFocused, useNavigationContainerRef, usePreventRemove } from 'expo-router';

import { useBrowserEventListener } from '@/device/useBrowserEventListener';

/**
 * Where the arrow in the header does something else than leave the screen: the browser's Back and the iPhone's swipe do
 * the same. All other ways out stay free.
 */
export function useBackWithinScreen(goBack: () => void, isOn = true): void {
  const navigation = useNavigationContainerRef();
  const isHeld = useIsFocused() && isOn;
  // The router would have the browser ask before each reload. To keep it from that, this has to come first.
  useBrowserEventListener(
    window,
    'beforeunload',
    (event) => event.stopImmediatePropagation(),
    { capture: true },
    !isHeld,
  );
  usePreventRemove(isHeld, ({ data: { action }, repeat }) => {
    // The browser replaces all that is open by what was open then.
    const isByBrowser = action.type === 'RESET' && action.target === navigation.getRootState().key;
    if (isByBrowser || action.type === 'POP') goBack();
    else repeat();
  });
}
