import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { DoublePressGuard } from '../buttons/DoublePressGuard';
import { useReturnedFocus } from '../focus/useReturnedFocus';
import { FadeView } from '../images/FadeView';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import { Z_INDEX } from '../theme/zIndex';
import {
  QuantityStepperDecreaseButton,
  QuantityStepperIncreaseButton,
  QuantityStepperToggleButton,
} from './QuantityStepperButton';

/** The parts of a stepper that opens over its toggle, or is part of a row. `useQuantityStepperV2` holds its state. */
export const QuantityStepperV2 = {
  Container: QuantityStepperContainer,
  ToggleButton: QuantityStepperToggleButton,
  FloatingContainer: QuantityStepperFloatingContainer,
  DecreaseButton: QuantityStepperDecreaseButton,
  IncreaseButton: QuantityStepperIncreaseButton,
  Quantity: QuantityStepperQuantity,
};

/** The frame to which the floating stepper is anchored. It is as large as the toggle inside. */
function QuantityStepperContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.anchor, style]} />;
}

type QuantityStepperQuantityProps = {
  quantity: number;
  /** `sm` for a smaller text. */
  size?: 'sm' | 'md' | 'lg';
  /** Makes the quantity as wide as its number. By default, it takes all space between the buttons. */
  fitToContent?: boolean;
};

export function QuantityStepperQuantity({ quantity, size = 'md', fitToContent = false }: QuantityStepperQuantityProps) {
  return (
    <View style={[styles.box, fitToContent ? styles.fitting : styles.filling]}>
      <BodyText sizeMatch={[size === 'sm' ? '18' : '22']} allowFontScaling={false} aria-live="polite">
        {quantity}
      </BodyText>
    </View>
  );
}

type QuantityStepperFloatingContainerProps = {
  size?: 'sm' | 'md' | 'lg';
  isShown: boolean;
  /** The buttons and the quantity. The last button lies exactly over a toggle of the same size. */
  children: ReactNode;
};

export function QuantityStepperFloatingContainer({
  size = 'md',
  isShown,
  children,
}: QuantityStepperFloatingContainerProps) {
  const pill = useReturnedFocus(isShown);
  return (
    <FadeView
      show={isShown}
      duration={TRANSITIONS.short}
      style={[
        floatingContainerStyles.layer,
        size === 'sm' ? floatingContainerStyles.flush : floatingContainerStyles.around,
      ]}
    >
      <View ref={pill} style={[floatingContainerStyles.pill, floatingContainerStyles[size]]}>
        {children}
        <DoublePressGuard />
      </View>
    </FadeView>
  );
}

const floatingContainerStyles = StyleSheet.create({
  layer: { position: 'absolute', zIndex: Z_INDEX.dropdown },
  flush: { top: 0, right: 0 },
  around: { top: -SIZES[1], right: -SIZES[1] },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: COLORS.WHITE,
  },
  sm: { minWidth: 82, borderRadius: 27, gap: SIZES[1] },
  md: { minWidth: 154, borderRadius: 30, padding: SIZES[1] },
  lg: { minWidth: 175, borderRadius: 40, padding: SIZES[1] },
});

const styles = StyleSheet.create({
  anchor: { alignSelf: 'center', flexShrink: 0 },
  box: { alignItems: 'center', paddingHorizontal: SIZES[1] },
  filling: { flex: 1 },
  fitting: { flexGrow: 1, flexShrink: 0 },
});
