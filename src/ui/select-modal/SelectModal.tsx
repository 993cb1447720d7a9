import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import type { IconName } from '@/plinth/icons';
import { SelectList } from '@/plinth/lists';
import { theme, useResponsive } from '@/plinth/theme';

import { Modal } from '../modal/Modal';

type Props = {
  visible: boolean;
  title: string;
  options: readonly { value: string; label: string; icon: IconName }[];
  /** The value of the marked option. */
  selectedOption?: string;
  /** Is called before the dialog closes, even when the option was already selected. */
  onOptionSelected: (value: string) => void;
  onRequestClose: () => void;
};

function OptionsModal({ visible, title, options, selectedOption, onOptionSelected, onRequestClose }: Props) {
  const select = (value: string) => {
    onOptionSelected(value);
    onRequestClose();
  };
  return (
    <SelectModalWrapper title={title} visible={visible} onRequestClose={onRequestClose}>
      <SelectModalHeader title={title} onRequestClose={onRequestClose} />
      <SelectList.Container>
        {options.map(({ value, label, icon }) => (
          <SelectList.Option
            key={value}
            value={value}
            label={label}
            isSelected={value === selectedOption}
            onSelect={select}
          >
            <SelectList.OptionIcon name={icon} />
            <SelectList.OptionLabel>{label}</SelectList.OptionLabel>
          </SelectList.Option>
        ))}
      </SelectList.Container>
    </SelectModalWrapper>
  );
}

/** A dialog to pick one of a few options. */
export const SelectModal = Object.assign(OptionsModal, { Wrapper: SelectModalWrapper, Header: SelectModalHeader });

function SelectModalHeader({ title, onRequestClose }: { title: string; onRequestClose: () => void }) {
  return (
    <Modal.Header sizeMatch={['24']} onClose={onRequestClose}>
      {title}
    </Modal.Header>
  );
}

type SelectModalWrapperProps = PropsWithChildren<{ title: string; visible: boolean; onRequestClose: () => void }>;

function SelectModalWrapper({ title, children, ...props }: SelectModalWrapperProps) {
  const paddingBottom = useResponsive().match([theme.spacing[10], theme.spacing[4]]);
  return (
    <Modal {...props} size="small" accessibilityLabel={title}>
      <View style={{ flexShrink: 1, paddingBottom }}>{children}</View>
    </Modal>
  );
}
