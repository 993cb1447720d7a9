import type { RefObject } from 'react';
import { PixelRatio, StyleSheet, TextInput, type TextInputInstance } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import { getAdjustedFontFamilyStyles } from '../text/getAdjustedFontFamilyStyles';
import { COLORS } from '../theme/colors';
import { getAriaState } from '../theme/getAriaState';
import { BODY } from '../theme/typeScales';
import type { TextFieldProps } from './TextFieldProps';
import { FIELD_HEIGHT } from './textFieldConstants';
import { usePlatformSpecificAutocomplete } from './usePlatformSpecificAutocomplete';

/** The field's own line of text: the platform's input, which ignores what else is among the field's properties. */
export function TextFieldInput({
  inputRef,
  label,
  placeholder,
  disabled = false,
  editable = true,
  multiline = false,
  autoComplete,
  accessibilityState,
  style,
  ...props
}: Omit<TextFieldProps, 'ref' | 'defaultValue'> & { inputRef: RefObject<TextInputInstance | null> }) {
  // Large text would be cut off in a line of fixed height.
  const height = FIELD_HEIGHT * Math.max(1, PixelRatio.getFontScale());
  return (
    <TextInput
      placeholder={label ? undefined : placeholder}
      placeholderTextColor={COLORS.CHARCOAL}
      multiline={multiline}
      autoComplete={usePlatformSpecificAutocomplete(autoComplete)}
      {...props}
      {...getAriaState({ disabled, ...accessibilityState })}
      ref={inputRef}
      editable={editable && !disabled}
      style={[styles.input, { height }, noOutline, multiline && styles.inputMultiline, style]}
    />
  );
}

/** The row shows the focus. */
const noOutline = webOnlyStyles({ outlineStyle: 'none' });

const styles = StyleSheet.create({
  input: {
    ...getAdjustedFontFamilyStyles([BODY[16], { lineHeight: 13 }]),
    flexShrink: 1,
    flexGrow: 1,
    minWidth: 0,
    padding: 0,
    borderWidth: 0,
    borderRadius: 0,
    color: COLORS.TEXT_COLOR,
  },
  inputMultiline: { lineHeight: BODY[16].lineHeight, textAlignVertical: 'top' },
});
