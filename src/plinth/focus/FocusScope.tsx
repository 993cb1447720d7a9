import { useRef } from 'react';
import { type HostInstance, StyleSheet, View, type ViewProps } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';

import { focusableRegion } from './focusableRegion';
import { useHeldFocus } from './useHeldFocus';

export type FocusScopeProps = ViewProps & {
  /** The focus goes in and stays. While off, nobody gets in: neither by keyboard nor by screen reader. */
  enabled: boolean;
  /** Off: the content leaves the focus alone, wherever it is. */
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
