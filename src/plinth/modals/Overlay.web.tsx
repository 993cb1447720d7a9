import { useRef } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';

import { useCloseRequest } from '../focus/useCloseRequest';
import { OverlayBackdrop } from './OverlayBackdrop';
import type { OverlayProps } from './OverlayProps';
import { PageLayer } from './PageLayer';

/** The focus stays where it is, on the control that this explains. A list takes it with a `FocusScope`. */
export function Overlay({ show = true, dismiss, children }: OverlayProps) {
  const layer = useRef<HostInstance>(null);
  useCloseRequest(layer, show, dismiss);
  return (
    <PageLayer>
      <View ref={layer} style={styles.layer}>
        {show && <OverlayBackdrop onPress={dismiss} />}
        {children}
      </View>
    </PageLayer>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } });
