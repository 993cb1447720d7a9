import type { IconName } from '../icons/allIcons';
import { useResponsive } from '../theme/useResponsive';
import { TextFieldClearButton } from './TextFieldClearButton';
import { TextFieldIcon } from './TextFieldIcon';
import { TextFieldPasswordToggle } from './TextFieldPasswordToggle';
import { TextFieldSubmitButton } from './TextFieldSubmitButton';
import {
  CLEAR_BTN_A11Y_HINT,
  CLEAR_BTN_LABEL,
  FIELD_OPTION_BTN_A11Y_HINT,
  FIELD_OPTION_BTN_LABEL,
  HIDE_PASSWORD_LABEL,
  SHOW_PASSWORD_LABEL,
  SUBMIT_A11Y_HINT,
  SUBMIT_BTN_A11Y_LABEL,
} from './textFieldConstants';

export type TextFieldControlsProps = {
  clearButtonType?: 'none' | 'icon' | 'text';
  clearBtnLabel?: string;
  clearBtnAccessibilityHint?: string;

  fieldOptionIcon?: IconName;
  fieldOptionOnPress?: () => void;
  fieldOptionAccessibilityLabel?: string;
  fieldOptionAccessibilityHint?: string;

  /** Given at all, it adds the control that shows and hides the text. */
  secureTextEntry?: boolean;
  showPasswordLabel?: string;
  hidePasswordLabel?: string;
  toggleTestID?: string;

  /** Phones never show it: their keyboards have a key for it. */
  hideSubmitButton?: boolean;
  submitButtonIcon?: IconName;
  submitBtnAccessibilityLabel?: string;
  submitAccessibilityHint?: string;
  submitButtonTestID?: string;
};

type FieldState = {
  hasContent: boolean;
  isDisabled: boolean;
  canSubmit: boolean;
  shouldShowPassword: boolean;
  onClear: () => void;
  onTogglePassword: () => void;
  onSubmit: () => void;
};

/** What stands at the end of the field's row. */
export function TextFieldControls({
  clearButtonType = 'none',
  clearBtnLabel = CLEAR_BTN_LABEL,
  clearBtnAccessibilityHint = CLEAR_BTN_A11Y_HINT,
  fieldOptionIcon,
  fieldOptionOnPress,
  fieldOptionAccessibilityLabel = FIELD_OPTION_BTN_LABEL,
  fieldOptionAccessibilityHint = FIELD_OPTION_BTN_A11Y_HINT,
  secureTextEntry,
  showPasswordLabel = SHOW_PASSWORD_LABEL,
  hidePasswordLabel = HIDE_PASSWORD_LABEL,
  toggleTestID = 'ot-text-field-toggle',
  hideSubmitButton = false,
  submitButtonIcon,
  submitBtnAccessibilityLabel = SUBMIT_BTN_A11Y_LABEL,
  submitAccessibilityHint = SUBMIT_A11Y_HINT,
  submitButtonTestID = 'ot-text-field-submit-btn',
  state,
}: TextFieldControlsProps & { state: FieldState }) {
  const { currentBreakpoint } = useResponsive();
  const { hasContent, isDisabled } = state;
  return (
    <>
      <TextFieldClearButton
        show={!isDisabled && hasContent && clearButtonType !== 'none'}
        variation={clearButtonType === 'icon' ? 'icon' : 'text'}
        label={clearBtnLabel}
        accessibilityHint={clearBtnAccessibilityHint}
        onPress={state.onClear}
      />
      <TextFieldIcon
        show={fieldOptionIcon !== undefined}
        icon={fieldOptionIcon}
        accessibilityLabel={fieldOptionAccessibilityLabel}
        accessibilityHint={fieldOptionAccessibilityHint}
        onPress={fieldOptionOnPress}
      />
      <TextFieldPasswordToggle
        show={secureTextEntry !== undefined}
        showPassword={state.shouldShowPassword}
        showPasswordLabel={showPasswordLabel}
        hidePasswordLabel={hidePasswordLabel}
        toggleTestID={toggleTestID}
        onPress={state.onTogglePassword}
      />
      <TextFieldSubmitButton
        show={hasContent && state.canSubmit && !hideSubmitButton && !currentBreakpoint.isXS}
        icon={submitButtonIcon}
        isDisabled={isDisabled}
        accessibilityLabel={submitBtnAccessibilityLabel}
        accessibilityHint={submitAccessibilityHint}
        testID={submitButtonTestID}
        onPress={state.onSubmit}
      />
    </>
  );
}
