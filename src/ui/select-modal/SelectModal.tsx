import type { IconName } from '@/plinth/icons';
import { SelectList } from '@/plinth/lists';

import { SelectModalHeader } from './SelectModalHeader';
import { SelectModalWrapper } from './SelectModalWrapper';

type Props = {
  visible: boolean;
  title: string;
  options: readonly { value: string; label: string; icon: IconName }[];
  /** The value of the one that is marked. */
  selectedOption?: string;
  /** Runs before the dialog closes, also for the option that is selected already. */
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
