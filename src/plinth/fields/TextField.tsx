import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, TextInput, type TextInputInstance, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import { useKeyboardAvoiderScroll } from '../keyboard/useKeyboardAvoiderScroll';
import { BodyText } from '../text/BodyText';
import { getAdjustedFontFamilyStyles } from '../text/getAdjustedFontFamilyStyles';
import { COLORS } from '../theme/colors';
import { getAriaState } from '../theme/getAriaState';
import { BODY } from '../theme/typeScales';
import { useUniqueNativeID } from '../theme/useUniqueNativeID';
import { getAccessibilityLinks } from './getAccessibilityLinks';
import { getRowPressProps } from './getRowPressProps';
import { TextFieldControls } from './TextFieldControls';
import { TextFieldFloatingLabel } from './TextFieldFloatingLabel';
import { TextFieldHelperText } from './TextFieldHelperText';
import { TextFieldNotice } from './TextFieldNotice';
import type { TextFieldProps } from './TextFieldProps';
import { FIELD_HEIGHT } from './textFieldConstants';
import { useConditionalStyles } from './useConditionalStyles';
import { useHoverAndFocusState } from './useHoverAndFocusState';
import { usePasswordHelpers } from './usePasswordHelpers';
import { usePlatformSpecificAutocomplete } from './usePlatformSpecificAutocomplete';
import { useTextFieldHelpers } from './useTextFieldHelpers';

export function TextField({
  ref,
  value,
  defaultValue,
  onChangeText,
  onChangeTextGuard,
  formatText,
  getCaretPosition,
  onSubmit,
  resetOnSubmit,
  onClear,
  onFocus,
  onBlur,
  label,
  labelSizeMatch,
  labelOffset,
  labelStyle,
  placeholder,
  textPrepend,
  notice,
  noticePalette,
  hideNoticeSpace = false,
  helperText,
  invalid,
  disabled = false,
  editable = true,
  multiline = false,
  autoComplete,
  style,
  wrapperStyle,
  containerStyle,
  testID = 'ot-text-field',
  containerTestID = 'ot-text-field-container',
  ...props
}: TextFieldProps) {
  const inputRef = useRef<TextInputInstance>(null);
  useImperativeHandle(ref, () => inputRef.current as TextInputInstance);

  const { formattedValue, hasContent, handleTextChange, clearText, handleSubmit, handleEnterKey } = useTextFieldHelpers(
    {
      inputRef,
      value,
      defaultValue,
      onChangeText,
      onChangeTextGuard,
      getCaretPosition,
      onSubmit,
      resetOnSubmit,
      onClear,
    },
  );
  const { shouldShowPassword, toggleShouldShowPassword } = usePasswordHelpers();
  const { isHovered, isFocused, setIsFocused } = useHoverAndFocusState(inputRef);
  const { avoiderRef } = useKeyboardAvoiderScroll(isFocused);
  const platformAutoComplete = usePlatformSpecificAutocomplete(autoComplete);

  const labelID = useUniqueNativeID('text-field-label');
  const helperTextID = useUniqueNativeID('text-field-helper-text');
  const noticeID = useUniqueNativeID('text-field-notice');

  const isFieldActive = hasContent || isFocused;
  const isInvalid = invalid === true;
  const conditionalStyles = useConditionalStyles({
    isActive: isHovered || isFocused,
    isMultiline: multiline,
    isDisabled: disabled,
    isInvalid,
    hasFloatingLabel: Boolean(label),
    labelOffset,
  });

  return (
    <View ref={avoiderRef} testID={containerTestID} style={[conditionalStyles.container, containerStyle]}>
      <View
        {...getRowPressProps(inputRef)}
        style={[conditionalStyles.wrapper, isFocused && focusOutline, wrapperStyle]}
      >
        <TextFieldFloatingLabel
          label={label}
          labelOffset={labelOffset}
          labelStyle={labelStyle}
          isFieldActive={isFieldActive}
          nativeID={labelID}
          sizeMatch={labelSizeMatch}
        />
        {textPrepend && isFieldActive ? (
          <View style={styles.prependContainer}>
            <BodyText sizeMatch={['16']} style={styles.prepend}>
              {textPrepend}
            </BodyText>
          </View>
        ) : null}
        <TextInput
          value={formattedValue}
          editable={editable && !disabled}
          placeholder={label ? undefined : placeholder}
          placeholderTextColor={COLORS.CHARCOAL}
          multiline={multiline}
          autoComplete={platformAutoComplete}
          testID={testID}
          onSubmitEditing={handleSubmit}
          // Enter breaks the line in a text of several; where it submits, the keyboard's action says so.
          onKeyPress={multiline ? undefined : handleEnterKey}
          {...props}
          {...getAriaState({ disabled, ...props.accessibilityState })}
          {...getAccessibilityLinks(props, { labelID, helperTextID, noticeID, isInvalid })}
          ref={inputRef}
          secureTextEntry={props.secureTextEntry && !shouldShowPassword}
          onChangeText={handleTextChange}
          onFocus={(event) => {
            setIsFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setIsFocused(false);
            onBlur?.(event);
          }}
          style={[styles.input, noOutline, multiline && styles.inputMultiline, style]}
        />
        <TextFieldControls
          {...props}
          state={{
            hasContent,
            isDisabled: disabled,
            canSubmit: onSubmit !== undefined,
            shouldShowPassword,
            onClear: clearText,
            onTogglePassword: toggleShouldShowPassword,
            onSubmit: handleSubmit,
          }}
        />
      </View>
      {/* Always there, so that a screen reader notices what appears in it. */}
      <View aria-live="polite">
        {notice || !hideNoticeSpace ? (
          <TextFieldNotice nativeID={noticeID} palette={isInvalid ? 'caution' : noticePalette}>
            {notice}
          </TextFieldNotice>
        ) : null}
      </View>
      <TextFieldHelperText nativeID={helperTextID}>{helperText}</TextFieldHelperText>
    </View>
  );
}

const noOutline = webOnlyStyles({ outlineStyle: 'none' });
/** Only seen on rows with a ground: their style gives it a width. An underlined row shows the focus by its line. */
const focusOutline = webOnlyStyles({ outlineStyle: 'solid' });

const styles = StyleSheet.create({
  input: {
    ...getAdjustedFontFamilyStyles([BODY[16], { lineHeight: 13 }]),
    flexShrink: 1,
    flexGrow: 1,
    minWidth: 0,
    height: FIELD_HEIGHT,
    padding: 0,
    borderWidth: 0,
    borderRadius: 0,
    color: COLORS.TEXT_COLOR,
  },
  inputMultiline: { lineHeight: BODY[16].lineHeight, textAlignVertical: 'top' },
  prependContainer: { justifyContent: 'center' },
  prepend: { minWidth: 0, flexShrink: 1, color: COLORS.TEXT_COLOR },
});
