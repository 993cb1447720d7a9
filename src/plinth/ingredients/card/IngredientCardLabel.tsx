/*
 * Shows centred text. The caller's props come after the size presets and can replace them, and its
 * style comes last.
 */
import { StyleSheet } from 'react-native';

import { BodyText, type BodyTextProps } from '../../text/BodyText';

export function IngredientCardLabel({ style, ...props }: BodyTextProps) {
  return (
    <BodyText sizeMatch={['12', '16', '22']} maxFontSizeMultiplier={1.6} {...props} style={[styles.name, style]} />
  );
}

const styles = StyleSheet.create({ name: { textAlign: 'center' } });
