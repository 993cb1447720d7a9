/*
 * Wraps the number field for codes, without a clear button. A caller's `style` is added after
 * `styles.code`, and their other props come last, so they can bring the clear button back.
 */
import { StyleSheet } from 'react-native';

import { SIZES } from '../theme/sizes';
import { BODY, DISPLAY } from '../theme/typeScales';
import { NumberField, type NumberFieldProps } from './NumberField';

/** A field for a short code, in large, widely spaced digits. */
export function NumberFieldCode({ label = 'Enter code', style, ...props }: NumberFieldProps) {
  return <NumberField label={label} clearButtonType="none" style={[styles.code, style]} {...props} />;
}

const styles = StyleSheet.create({
  code: { ...DISPLAY[32], fontFamily: BODY[16].fontFamily, letterSpacing: SIZES[4], lineHeight: 40 },
});
