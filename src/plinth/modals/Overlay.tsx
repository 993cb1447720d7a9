import { StyleSheet, View } from 'react-native';

import { TRANSITIONS } from '../theme/transitions';
import { OverlayBackdrop } from './OverlayBackdrop';
import type { OverlayProps } from './OverlayProps';
import { PhoneWindow } from './PhoneWindow';
import { useLinger } from './useLinger';

/** A layer over the whole window, dialogs included, for what floats beside a control: a tooltip or a list. */
export function Overlay({ show = true, dismiss, children }: OverlayProps) {
  return (
    <PhoneWindow
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={useLinger(show, TRANSITIONS.short)}
      onRequestClose={dismiss}
    >
      {/* A screen reader finds nothing to press here: its gesture for going back is the way out. */}
      <View onAccessibilityEscape={dismiss} style={StyleSheet.absoluteFill}>
        <OverlayBackdrop onPress={dismiss} />
        {children}
      </View>
    </PhoneWindow>
  );
}
