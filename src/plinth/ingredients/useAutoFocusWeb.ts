import { useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';

/** Leads the keyboard to a control that a press has brought up. On a phone the ref stays empty. */
export function useAutoFocusWeb(isWanted: boolean): object {
  const control = useRef<HostInstance>(null);

  useLayoutEffect(() => {
    // Only those who see the focus need it moved. Fingers would wait for it: it makes the browser lay the page out.
    if (isWanted && control.current && document.activeElement?.matches(':focus-visible')) control.current.focus();
  }, [isWanted]);

  return webOnlyProps({ ref: control });
}
