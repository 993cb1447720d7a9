import { useFocusEffect } from 'expo-router';
import { type ReactNode, useCallback, useEffectEvent } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { FocusScope } from '../../modals/focus/FocusScope';
import { Overlay } from '../../modals/Overlay';

export type ActiveIngredientQuantityStepperOverlayProps = {
  isVisible: boolean;
  /** In the window: where the stepper's arrow points at. */
  stepperPositionX: number;
  stepperPositionY: number;
  /** Called for a press beside the stepper, and when its screen is left or goes away, open or not. */
  dismiss: () => void;
  /** Of the area beside the stepper. */
  accessibilityLabel?: string;
  children: ReactNode;
};

/** Lies over everything while the stepper is open, so that a press beside it does nothing but close it. */
export function ActiveIngredientQuantityStepperOverlay({
  isVisible,
  stepperPositionX,
  stepperPositionY,
  dismiss,
  accessibilityLabel,
  children,
}: ActiveIngredientQuantityStepperOverlayProps) {
  const leave = useEffectEvent(dismiss);
  useFocusEffect(useCallback(() => () => leave(), []));

  if (!isVisible) return null;
  return (
    <Overlay dismiss={dismiss}>
      <FocusScope enabled style={StyleSheet.absoluteFill}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={accessibilityLabel}
          onPress={() => dismiss()}
          style={styles.backdrop}
        />
        <View style={[styles.stepper, { top: stepperPositionY, left: stepperPositionX }]}>{children}</View>
      </FocusScope>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  stepper: { position: 'absolute' },
});
