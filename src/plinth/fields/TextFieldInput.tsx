/*
 * Turns the field's props into those of the platform's text input. The order in the element
 * decides who wins: the caller's remaining props overrule the placeholder colour, while the
 * accessibility state, ref, editable and style come after them and hold. Autocompletion names go
 * through a table first, and the height grows with the guest's font size.
 */
import type { RefObject } from 'react';
import { PixelRatio, StyleSheet, TextInput, type TextInputInstance, type TextInputProps } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import { getAdjustedFontFamilyStyles } from '../text/getAdjustedFontFamilyStyles';
import { COLORS } from '../theme/colors';
import { getAriaState } from '../theme/pressables';
import { BODY } from '../theme/typeScales';
import type { TextFieldProps } from './TextFieldProps';
import { FIELD_HEIGHT } from './textFieldConstants';

/** The field's text input. The platform's input ignores the field's other props. */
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
  // A label takes the placeholder's place, so the two never overlap. A disabled value in
  // accessibilityState overrules the disabled prop for assistive technology only; editing still
  // depends on the prop. The caller's style comes last, so it can replace even the computed
  // height.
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

type AutoComplete = TextInputProps['autoComplete'];

/**
 * Names without an entry, such as "email", are passed on unchanged.
 */
const browserNames: Readonly<Record<string, AutoComplete>> = {
  'name-family': 'family-name',
  'name-given': 'given-name',
  'name-middle': 'additional-name',
  'name-prefix': 'honorific-prefix',
  'name-suffix': 'honorific-suffix',
  password: 'current-password',
  'password-new': 'new-password',
  'postal-address': 'street-address',
  'postal-address-country': 'country',
  'sms-otp': 'one-time-code',
  'username-new': 'username',
};

/** Converts Android's names for autocompletion to the browser's, which every platform understands. */
export function usePlatformSpecificAutocomplete(autoComplete: AutoComplete = 'off'): AutoComplete {
  // No value becomes "off", which has no entry and stays "off", while "sms-otp" becomes
  // "one-time-code". No hook is called here, despite the name.
  return browserNames[autoComplete] ?? autoComplete;
}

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
