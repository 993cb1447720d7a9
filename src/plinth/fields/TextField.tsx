import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import { useKeyboardAvoiderScroll } from '../keyboard/useKeyboardAvoiderScroll';
import { BodyText } from '../text/BodyText';
import { COLORS } from '../theme/colors';
import { useUniqueNativeID } from '../theme/useUniqueNativeID';
import { getAccessibilityLinks } from './getAccessibilityLinks';
import { getRowPressProps } from './getRowPressProps';
import { TextFieldControls } from './TextFieldControls';
import { TextFieldFloatingLabel } from './TextFieldFloatingLabel';
import { TextFieldHelperText } from './TextFieldHelperText';
import { TextFieldInput } from './TextFieldInput';
import { TextFieldNotice } from './TextFieldNotice';
import type { TextFieldProps } from './TextFieldProps';
import { useConditionalStyles } from './useConditionalStyles';
import { useHoverAndFocusState } from './useHoverAndFocusState';
import { usePasswordHelpers } from './usePasswordHelpers';
import { useTextFieldHelpers } from './useTextFieldHelpers';

export function TextField({ ref, defaultValue, ...props }: TextFieldProps) {
  const { label, labelOffset, textPrepend, notice, disabled = false, multiline = false } = props;
  const isInvalid = props.invalid === true;

  const inputRef = useRef<TextInputInstance>(null);
  useImperativeHandle(ref, () => inputRef.current as TextInputInstance);

  const labelID = useUniqueNativeID('text-field-label');
  const helperTextID = useUniqueNativeID('text-field-helper-text');
  const noticeID = useUniqueNativeID('text-field-notice');

  const helpers = useTextFieldHelpers({ ...props, inputRef, defaultValue });
  const { shouldShowPassword, toggleShouldShowPassword } = usePasswordHelpers();
  const { isHovered, isFocused, setIsFocused } = useHoverAndFocusState(inputRef);
  const { avoiderRef } = useKeyboardAvoiderScroll(isFocused);

  const isFieldActive = helpers.hasContent || isFocused;
  const conditionalStyles = useConditionalStyles({
    isActive: isHovered || isFocused,
    isMultiline: multiline,
    isDisabled: disabled,
    isInvalid,
    hasFloatingLabel: Boolean(label),
    labelOffset,
  });

  return (
    <View
      ref={avoiderRef}
      testID={props.containerTestID ?? 'ot-text-field-container'}
      style={[conditionalStyles.container, props.containerStyle]}
    >
      <View
        {...getRowPressProps(inputRef)}
        style={[conditionalStyles.wrapper, isFocused && focusOutline, props.wrapperStyle]}
      >
        <TextFieldFloatingLabel
          label={label}
          labelOffset={labelOffset}
          labelStyle={props.labelStyle}
          isFieldActive={isFieldActive}
          nativeID={labelID}
          sizeMatch={props.labelSizeMatch}
        />
        {textPrepend && isFieldActive ? (
          <View style={styles.prependContainer}>
            <BodyText sizeMatch={['16']} style={styles.prepend}>
              {textPrepend}
            </BodyText>
          </View>
        ) : null}
        <TextFieldInput
          testID="ot-text-field"
          onSubmitEditing={helpers.handleSubmit}
          // In a text of several lines the key breaks the line; where it submits instead, the input says so itself.
          onKeyPress={multiline ? undefined : helpers.handleEnterKey}
          {...props}
          {...getAccessibilityLinks(props, { labelID, helperTextID, noticeID, isInvalid })}
          inputRef={inputRef}
          value={helpers.formattedValue}
          secureTextEntry={props.secureTextEntry && !shouldShowPassword}
          onChangeText={helpers.handleTextChange}
          onFocus={(event) => {
            setIsFocused(true);
            props.onFocus?.(event);
          }}
          onBlur={(event) => {
            setIsFocused(false);
            props.onBlur?.(event);
          }}
        />
        <TextFieldControls
          {...props}
          state={{
            hasContent: helpers.hasContent,
            isDisabled: disabled,
            canSubmit: props.onSubmit !== undefined,
            shouldShowPassword,
            onClear: helpers.clearText,
            onTogglePassword: toggleShouldShowPassword,
            onSubmit: helpers.handleSubmit,
          }}
        />
      </View>
      {/* Always there, so that a screen reader notices what appears in it. */}
      <View aria-live="polite">
        {notice || !props.hideNoticeSpace ? (
          <TextFieldNotice nativeID={noticeID} palette={isInvalid ? 'caution' : props.noticePalette}>
            {notice}
          </TextFieldNotice>
        ) : null}
      </View>
      <TextFieldHelperText id={helperTextID}>{props.helperText}</TextFieldHelperText>
    </View>
  );
}

/** Only seen on a row with a ground, whose style gives it a width. Others show the focus by their line. */
const focusOutline = webOnlyStyles({ outlineStyle: 'solid' });

const styles = StyleSheet.create({
  prependContainer: { justifyContent: 'center' },
  prepend: { minWidth: 0, flexShrink: 1, color: COLORS.TEXT_COLOR },
});
