import { type KeyboardEvent, useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';

/** A key that still opens the control, as the guest holds it down, must not press it as well. */
function ignoreHeldKey(event: KeyboardEvent): void {
  if (!event.repeat) return;
  event.preventDefault();
  event.stopPropagation();
}

/** Moves the keyboard's focus to a control that a press has opened. On a phone it does nothing. */
export function useAutoFocusWeb(isWanted: boolean): object {
  const control = useRef<HostInstance>(null);

  useLayoutEffect(() => {
    // Only guests who use the keyboard need this. For others, `focus` would cost time, as it triggers a layout.
    if (isWanted && control.current && document.activeElement?.matches(':focus-visible')) control.current.focus();
  }, [isWanted]);

  return webOnlyProps({ ref: control, onKeyDownCapture: ignoreHeldKey });
}
