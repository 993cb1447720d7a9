import { StyleSheet, type ViewProps } from 'react-native';

import { useResponsive } from '../theme/useResponsive';
import { GestureRoot } from './GestureRoot';

/** Fills the window and puts the dialog at the bottom of a phone, in the middle of a wider screen. */
export function ModalWrapper({ style, ...props }: ViewProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  return <GestureRoot {...props} style={[styles.wrapper, isXS ? styles.bottom : styles.middle, style]} />;
}

const styles = StyleSheet.create({
  wrapper: { flex: 1, pointerEvents: 'box-none' },
  bottom: { justifyContent: 'flex-end' },
  middle: { justifyContent: 'center' },
});
