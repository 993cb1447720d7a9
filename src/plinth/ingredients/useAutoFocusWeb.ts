import { useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

import { webOnlyProps } from '@/device/platform/webOnlyProps';

/** Leads the keyboard to a control that a press has brought up. On a phone the ref stays empty. */
export function useAutoFocusWeb(isWanted: boolean): object {
  const control = useRef<HostInstance>(null);

  useLayoutEffect(() => {
    if (isWanted) control.current?.focus();
  }, [isWanted]);

  return webOnlyProps({ ref: control });
}
