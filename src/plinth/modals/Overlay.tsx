import { StyleSheet, View } from 'react-native';

import { TRANSITIONS } from '../theme/transitions';
import { OverlayBackdrop } from './OverlayBackdrop';
import type { OverlayProps } from './OverlayProps';
import { PhoneWindow } from './PhoneWindow';
import { useLinger } from './useLinger';

/** A layer over the whole window, dialogs included, for content beside a control: a tooltip or a list. */
export function Overlay({ show = true, dismiss, children }: OverlayProps) {
  return (
    <PhoneWindow
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={useLinger(show, TRANSITIONS.short)}
      onRequestClose={dismiss}
    >
      {/* A screen reader has no button here, so its gesture for going back closes the layer. */}
      <View onAccessibilityEscape={dismiss} style={StyleSheet.absoluteFill}>
        <OverlayBackdrop onPress={dismiss} />
        {children}
      </View>
    </PhoneWindow>
  );
}
