import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import type { IconName } from '../icons/allIcons';
import { PickerModalDialogue } from './PickerModalDialogue';
import { PickerTrigger, type PickerTriggerProps } from './PickerTrigger';

/** What a picker leaves to its caller. */
export type PickerFrameProps = Pick<PickerTriggerProps, 'label' | 'variation' | 'accessibilityLabel'> & {
  /** By default the label. */
  modalTitle?: string;
  submitBtnLabel?: string;
  triggerIconLeft?: IconName;
  triggerIconRight?: IconName;
  boldTriggerText?: boolean;
};

export type PickerContainerProps = PickerFrameProps & {
  /** Given to the dialogue's title, so that the wheels can name it as their description. */
  labelNativeID?: string;
  selectedOptionLabel?: string;
  /** False while the wheels stand at nothing that could be chosen. */
  canSubmit?: boolean;
  onSubmitBtnPress: () => void;
  onDismiss: () => void;
  /** The wheels. They exist only while the dialogue is open. */
  children: ReactNode;
};

export function PickerContainer({
  label,
  modalTitle = label,
  labelNativeID,
  selectedOptionLabel,
  submitBtnLabel,
  variation,
  accessibilityLabel,
  triggerIconLeft,
  triggerIconRight,
  boldTriggerText,
  canSubmit,
  onSubmitBtnPress,
  onDismiss,
  children,
}: PickerContainerProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View>
      <PickerTrigger
        label={label}
        accessibilityLabel={accessibilityLabel}
        selectedOption={selectedOptionLabel}
        expanded={isOpen}
        variation={variation}
        iconLeft={triggerIconLeft}
        iconRight={triggerIconRight}
        bold={boldTriggerText}
        onPress={() => setIsOpen(true)}
      />
      <PickerModalDialogue
        show={isOpen}
        label={modalTitle}
        labelNativeID={labelNativeID}
        submitBtnLabel={submitBtnLabel}
        canSubmit={canSubmit}
        onSubmit={() => {
          onSubmitBtnPress();
          setIsOpen(false);
        }}
        onDismiss={() => {
          onDismiss();
          setIsOpen(false);
        }}
      >
        {children}
      </PickerModalDialogue>
    </View>
  );
}
