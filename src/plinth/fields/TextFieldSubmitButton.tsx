/*
 * Draws a square submit button that fades with show. Being disabled is separate from being hidden,
 * so a disabled button can stay in view. The caller's accessibility texts, test ID and onPress go
 * straight to the button.
 */
import { StyleSheet } from 'react-native';

import { Button } from '../buttons/Button';
import type { IconName } from '../icons/allIcons';
import { FadeView } from '../images/FadeView';
import { ctaWrapper } from './ctaWrapper';
import { SUBMIT_BUTTON_SIZE } from './textFieldConstants';

export type TextFieldSubmitButtonProps = {
  show: boolean;
  icon?: IconName;
  isDisabled?: boolean;
  accessibilityLabel: string;
  accessibilityHint?: string;
  testID?: string;
  onPress: () => void;
};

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

/**
 * Zero padding leaves the full width to the icon.
 */
const styles = StyleSheet.create({
  submitButton: { width: SUBMIT_BUTTON_SIZE, height: SUBMIT_BUTTON_SIZE, paddingHorizontal: 0 },
});
