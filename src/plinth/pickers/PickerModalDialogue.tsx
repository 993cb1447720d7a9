import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../buttons/Button';
import { TitleText } from '../text/TitleText';
import { SIZES } from '../theme/sizes';
import { PickerDialogueFrame } from './PickerDialogueFrame';

export type PickerModalDialogueProps = {
  show: boolean;
  /** The title. */
  label?: string;
  labelNativeID?: string;
  submitBtnLabel?: string;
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
  if (!show) return null;
  const submitButton = (
    <Button size="large" disabled={!canSubmit} onPress={onSubmit}>
      {submitBtnLabel}
    </Button>
  );
  return (
    <PickerDialogueFrame label={label} onRequestClose={onDismiss} footer={submitButton}>
      <View style={styles.content}>
        {label ? (
          <TitleText size={6} id={labelNativeID} role="heading" style={styles.title}>
            {label}
          </TitleText>
        ) : null}
        {children}
      </View>
    </PickerDialogueFrame>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: SIZES[4] },
  title: { paddingBottom: SIZES[2] },
});
