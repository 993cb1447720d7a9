/*
 * Draws the controls at the end of a text field's row: clear, option, password toggle and submit,
 * in that order. The field passes its current state down in one object, each control's visibility
 * is worked out from that state and the options, and presses go back up through callbacks, so no
 * value is changed here. The controls come in a fragment, which makes them direct children of the
 * caller's row, where the shared wrapper style keeps them from shrinking. All but the submit
 * button are built on the same pressable, which sets the touch area, focus ring and pressed look.
 */
import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { webOnlyProps, webOnlyStyles } from '@/device/platform/platform';

import { Button } from '../buttons/Button';
import type { IconName } from '../icons/allIcons';
import { Icon } from '../icons/Icon';
import { FadeView } from '../images/FadeView';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { getTouchReach } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import {
  CLEAR_BTN_A11Y_HINT,
  CLEAR_BTN_LABEL,
  FIELD_OPTION_BTN_A11Y_HINT,
  FIELD_OPTION_BTN_LABEL,
  HIDE_PASSWORD_LABEL,
  SHOW_PASSWORD_LABEL,
  SUBMIT_A11Y_HINT,
  SUBMIT_BTN_A11Y_LABEL,
  SUBMIT_BUTTON_SIZE,
} from './textFieldConstants';

/** The style of each control at the end of the row. The text gets the remaining space. */
export const { ctaWrapper } = StyleSheet.create({
  ctaWrapper: { flexShrink: 0, justifyContent: 'center', marginLeft: SIZES[2] },
});

/**
 * Options that the field's caller sets. Labels, hints and test IDs left undefined get the defaults
 * below, but an empty string counts as a value and stays empty.
 */
export type TextFieldControlsProps = {
  clearButtonType?: 'none' | 'icon' | 'text';
  clearBtnLabel?: string;
  clearBtnAccessibilityHint?: string;

  fieldOptionIcon?: IconName;
  fieldOptionOnPress?: () => void;
  fieldOptionAccessibilityLabel?: string;
  fieldOptionAccessibilityHint?: string;

  /** With a value, true or false, the field has a button that shows and hides the text. */
  secureTextEntry?: boolean;
  showPasswordLabel?: string;
  hidePasswordLabel?: string;
  toggleTestID?: string;

  /** Hides the submit button. Phones never show it, because their keyboards have a key for it. */
  hideSubmitButton?: boolean;
  submitButtonIcon?: IconName;
  submitBtnAccessibilityLabel?: string;
  submitAccessibilityHint?: string;
  submitButtonTestID?: string;
};

/**
 * What the field itself knows at the moment of rendering, kept apart from the caller's options.
 * The callbacks take no arguments, so the field must look up its own text when one of them runs.
 */
type FieldState = {
  hasContent: boolean;
  isDisabled: boolean;
  canSubmit: boolean;
  shouldShowPassword: boolean;
  /** Whether clearing does more than to empty the field. */
  hasClearEffect: boolean;
  onClear: () => void;
  onTogglePassword: () => void;
  onSubmit: () => void;
};

/** The controls at the end of the field's row. */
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
  // The breakpoint is needed only for the submit button, which is left out at the smallest size,
  // isXS.
  const { currentBreakpoint } = useResponsive();
  const { hasContent, isDisabled } = state;
  // Each control has its own rule for showing. Clear needs content and an enabled field; with
  // clearButtonType "none" its variation falls to "text", which doesn't matter because show is
  // false. The option icon depends on its icon alone, so it stays in a disabled or empty field.
  // The toggle tests for undefined, so that secureTextEntry={false} still shows it. Submit stays
  // visible in a disabled field that has content and may submit, but its button is disabled.
  return (
    <>
      <TextFieldClearButton
        show={!isDisabled && hasContent && clearButtonType !== 'none'}
        variation={clearButtonType === 'icon' ? 'icon' : 'text'}
        label={clearBtnLabel}
        accessibilityHint={clearBtnAccessibilityHint}
        isTabStop={state.hasClearEffect}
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

type TextFieldIconProps = {
  show: boolean;
  icon?: IconName;
  accessibilityLabel: string;
  accessibilityHint?: string;
  onPress?: () => void;
};

/** A control with a meaning that only the caller knows. */
export function TextFieldIcon({ show, icon, ...props }: TextFieldIconProps) {
  // Without an icon the pressable still renders around an empty view, and show alone decides
  // whether the guest sees it. The icon is 24 px and drawnHeight has to match it, because the
  // touch area is worked out from that number.
  return (
    <FadeView show={show} style={ctaWrapper}>
      <TextFieldControl drawnHeight={24} {...props}>
        <View testID="text-field-icon-option">{icon && <Icon name={icon} width={24} height={24} />}</View>
      </TextFieldControl>
    </FadeView>
  );
}

type TextFieldClearButtonProps = {
  show: boolean;
  onPress: () => void;
  variation: 'icon' | 'text';
  label: string;
  accessibilityHint?: string;
  /** By default, Tab leads on to the next field: a keyboard has keys to empty this one. */
  isTabStop?: boolean;
};

/**
 * The label serves twice: as the visible text in the "text" variation, and as the accessibility
 * label in both, since the icon alone would have no name. Unless isTabStop is true, the web gets
 * tabIndex -1, which takes the button out of the Tab order but leaves it clickable. When isTabStop
 * is true the spread value is false, which adds no props.
 */
export function TextFieldClearButton({ show, variation, label, isTabStop, ...props }: TextFieldClearButtonProps) {
  return (
    <FadeView show={show} style={ctaWrapper}>
      <TextFieldControl
        drawnHeight={16}
        accessibilityLabel={label}
        {...(!isTabStop && webOnlyProps({ tabIndex: -1 }))}
        {...props}
      >
        {variation === 'icon' ? (
          <View testID="text-field-clear-button-icon">
            <Icon name="IconClose" color={COLORS.CHARCOAL} width={16} height={16} />
          </View>
        ) : (
          <TextFieldCtaTextContent testID="text-field-clear-button-text">{label}</TextFieldCtaTextContent>
        )}
      </TextFieldControl>
    </FadeView>
  );
}

type TextFieldPasswordToggleProps = {
  show: boolean;
  showPassword: boolean;
  showPasswordLabel: string;
  hidePasswordLabel: string;
  toggleTestID?: string;
  onPress: () => void;
};

/**
 * The text names what a press will do, not the present state: while the password is visible it
 * reads hidePasswordLabel. That text is also the only name the control has, as no separate
 * accessibility label is set.
 */
export function TextFieldPasswordToggle({
  show,
  showPassword,
  showPasswordLabel,
  hidePasswordLabel,
  toggleTestID,
  onPress,
}: TextFieldPasswordToggleProps) {
  // Unlike its neighbours this control doesn't fade. It is removed at once and takes no room in
  // the row.
  if (!show) return null;
  return (
    <View style={ctaWrapper}>
      <TextFieldControl drawnHeight={16} testID={toggleTestID} onPress={onPress}>
        <TextFieldCtaTextContent>{showPassword ? hidePasswordLabel : showPasswordLabel}</TextFieldCtaTextContent>
      </TextFieldControl>
    </View>
  );
}

type TextFieldSubmitButtonProps = {
  show: boolean;
  icon?: IconName;
  isDisabled?: boolean;
  accessibilityLabel: string;
  accessibilityHint?: string;
  testID?: string;
  onPress: () => void;
};

/**
 * The default icon also applies when the parent passes submitButtonIcon as undefined, so the
 * parent needs no default of its own.
 */
export function TextFieldSubmitButton({
  show,
  icon = 'IconArrowRight',
  isDisabled = false,
  ...props
}: TextFieldSubmitButtonProps) {
  return (
    <FadeView show={show} style={ctaWrapper}>
      <Button centerIcon={icon} disabled={isDisabled} style={styles.submitButton} {...props} />
    </FadeView>
  );
}

/** The text of a control inside the field. */
export function TextFieldCtaTextContent({ children, testID }: { children: string; testID?: string }) {
  // The capitals come from the style alone, so the string in the tree keeps the caller's spelling.
  return (
    <View testID={testID} style={styles.wrapper}>
      <BodyText size={5} style={styles.text}>
        {children}
      </BodyText>
    </View>
  );
}

type TextFieldControlProps = Omit<ComponentProps<typeof Pressable>, 'style'> & {
  /** The drawn height in px. The touch area is made large enough for a thumb. */
  drawnHeight: number;
};

/** The touch area covers other parts of the field, so the focus ring is drawn closer to the visible control. */
const closeRing = webOnlyStyles({ outlineOffset: -SIZES[2], borderRadius: RADIUS.large });

/** A control at the end of the field's row. */
function TextFieldControl({ drawnHeight, ...props }: TextFieldControlProps) {
  // The order of the props matters. The role comes before the spread, so a control can choose
  // another one, while the style comes after it and can't be replaced. Within the style, closeRing
  // follows focusRing so that its offset and radius win, and the pressed style comes last.
  return (
    <Pressable
      role="button"
      {...props}
      style={({ pressed }) => [focusRing, closeRing, getTouchReach(drawnHeight), pressed && styles.pressed]}
    />
  );
}

/**
 * Without horizontal padding the whole width of the square submit button is left for its icon.
 */
const styles = StyleSheet.create({
  submitButton: { width: SUBMIT_BUTTON_SIZE, height: SUBMIT_BUTTON_SIZE, paddingHorizontal: 0 },
  wrapper: { alignItems: 'center', justifyContent: 'center' },
  text: { letterSpacing: 1, color: COLORS.CHARCOAL, textTransform: 'uppercase' },
  pressed: { opacity: 0.5 },
});
