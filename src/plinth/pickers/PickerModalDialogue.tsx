/*
 * Puts a picker's content into a modal, with an optional heading above it and one submit button
 * below. The caller controls it through show: neither submitting nor dismissing closes the
 * dialogue here, so the callbacks have to change that prop.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '../buttons/Button';
import { ModalDialogue } from '../modals/ModalDialogue';
import { ModalFooter } from '../modals/ModalFooter';
import { ModalRow } from '../modals/ModalRow';
import { TitleText } from '../text/TitleText';
import { SIZES } from '../theme/sizes';

export type PickerModalDialogueProps = {
  show: boolean;
  /** The title. */
  label?: string;
  /**
   * The id of the heading, for controls that want to refer to it. Without a label there is no
   * heading, and the id points to nothing.
   */
  labelNativeID?: string;
  submitBtnLabel?: string;
  /**
   * Disables the button only; the dialogue can still be dismissed.
   */
  canSubmit?: boolean;
  onSubmit: () => void;
  onDismiss: () => void;
  children: ReactNode;
};

export function PickerModalDialogue({
  show,
  label,
  labelNativeID,
  submitBtnLabel = 'Submit',
  canSubmit = true,
  onSubmit,
  onDismiss,
  children,
}: PickerModalDialogueProps) {
  return (
    <ModalDialogue visible={show} accessibilityLabel={label} onRequestClose={onDismiss}>
      <ModalRow>
        {label ? (
          <TitleText size={6} id={labelNativeID} role="heading" aria-level={2} style={styles.title}>
            {label}
          </TitleText>
        ) : null}
        {children}
      </ModalRow>
      <ModalFooter>
        <Button size="large" disabled={!canSubmit} onPress={onSubmit}>
          {submitBtnLabel}
        </Button>
      </ModalFooter>
    </ModalDialogue>
  );
}

const styles = StyleSheet.create({ title: { paddingBottom: SIZES[2] } });
