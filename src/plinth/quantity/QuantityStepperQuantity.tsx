import { StyleSheet, View } from 'react-native';

import { BodyText } from '../text/BodyText';
import { SIZES } from '../theme/sizes';

export type QuantityStepperQuantityProps = {
  quantity: number;
  /** `sm` for a smaller text. */
  size?: 'sm' | 'md' | 'lg';
  /** As wide as the number, instead of all the room between the buttons. */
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

const styles = StyleSheet.create({
  box: { alignItems: 'center', paddingHorizontal: SIZES[1] },
  filling: { flex: 1 },
  fitting: { flexGrow: 1, flexShrink: 0 },
});
