/*
 * Shows a quantity, with a minimum width so that a narrow digit doesn't draw its neighbours
 * closer.
 */
import { StyleSheet } from 'react-native';

import { BodyText } from '../../text/BodyText';

export function IngredientCardQuantityStepperLabel({ quantity }: { quantity: number }) {
  return (
    <BodyText sizeMatch={['22']} maxFontSizeMultiplier={1.2} style={styles.count}>
      {quantity}
    </BodyText>
  );
}

const styles = StyleSheet.create({ count: { minWidth: 18, textAlign: 'center' } });
