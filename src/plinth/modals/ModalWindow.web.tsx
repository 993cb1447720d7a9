import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';

import { focusableRegion } from '../focus/focusableRegion';
import { useCloseRequest } from '../focus/useCloseRequest';
import { useCoveredPage } from '../focus/useCoveredPage';
import { useHeldFocus } from '../focus/useHeldFocus';
import { FadeView } from '../images/FadeView';
import { TRANSITIONS } from '../theme/transitions';
import { ModalAnimatedContent } from './ModalAnimatedContent';
import type { ModalWindowProps } from './ModalWindowProps';
import { PageLayer } from './PageLayer';

type Frame = Pick<
  ModalWindowProps,
  'visible' | 'accessibilityLabel' | 'testID' | 'onRequestClose' | 'closesOnBack' | 'onShow' | 'onDismiss'
> & { children?: ReactNode };

function WindowFrame({ visible, onRequestClose, closesOnBack, onShow, onDismiss, ...props }: Frame) {
  const frame = useRef<HostInstance>(null);
  useCoveredPage(frame, visible);
  useHeldFocus(frame, visible);
  useCloseRequest(frame, visible, onRequestClose, { closesOnBack });

  // This component is mounted exactly as long as the fading view shows it.
  const reportShown = useEffectEvent(onShow);
  const reportGone = useEffectEvent(onDismiss);
  useEffect(() => {
    reportShown();
    return () => reportGone();
  }, []);

  return (
    <View
      ref={frame}
      {...focusableRegion.props}
      {...webOnlyProps({ inert: !visible })}
      role="dialog"
      aria-modal
      {...props}
      style={[styles.frame, focusableRegion.style]}
    />
  );
}

/** A window inside the page, which does what the system does for a phone's. */
export function ModalWindow({
  visible,
  animationType,
  accessibilityLabel,
  testID,
  onRequestClose,
  closesOnBack,
  onShow,
  onDismiss,
  children,
}: ModalWindowProps) {
  return (
    <PageLayer>
      <FadeView show={visible} duration={animationType === 'none' ? 0 : TRANSITIONS.base} style={styles.frame}>
        <ModalAnimatedContent isModalShown={visible} isAnimated={animationType === 'slide'} style={styles.frame}>
          <WindowFrame {...{ visible, accessibilityLabel, testID, onRequestClose, closesOnBack, onShow, onDismiss }}>
            {children}
          </WindowFrame>
        </ModalAnimatedContent>
      </FadeView>
    </PageLayer>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
