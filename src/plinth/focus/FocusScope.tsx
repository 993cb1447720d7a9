import { useRef } from 'react';
import { type HostInstance, StyleSheet, View, type ViewProps } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';

import { focusableRegion } from './focusableRegion';
import { useHeldFocus } from './useHeldFocus';

export type FocusScopeProps = ViewProps & {
  /** True: the focus moves into the scope and stays. False: neither the keyboard nor the screen reader can enter. */
  enabled: boolean;
  /** When false, the scope never moves the focus. */
  lockFocus?: boolean;
};

/** Confines the keyboard and the screen reader to one of several layers of a screen. */
export function FocusScope({ enabled, lockFocus = true, style, ...props }: FocusScopeProps) {
  const region = useRef<HostInstance>(null);
  const isHeld = enabled && lockFocus;
  useHeldFocus(region, isHeld);
  return (
    <View
      ref={region}
      aria-hidden={!enabled}
      accessibilityViewIsModal={isHeld}
      {...focusableRegion.props}
      {...webOnlyProps({ inert: !enabled })}
      {...props}
      style={[styles.scope, focusableRegion.style, style]}
    />
  );
}

const styles = StyleSheet.create({ scope: { flexGrow: 1, flexShrink: 1 } });
