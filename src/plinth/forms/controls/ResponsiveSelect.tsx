import type { OptionValue } from '../../pickers/options';
import type { PickerFrameProps } from '../../pickers/PickerContainer';
import { PickersGroup } from '../../pickers/PickersGroup';
import { Select, type SelectProps } from '../../select/Select';
import type { SelectOption } from '../../select/SelectOption';
import { useResponsive } from '../../theme/useResponsive';
import { Picker } from './Picker';

/** Lists of options by the name of their group. */
export type SelectOptionGroups<Value extends OptionValue = OptionValue> = Readonly<
  Record<string, readonly SelectOption<Value>[]>
>;

type SelectOptions<Value extends OptionValue> = readonly SelectOption<Value>[] | SelectOptionGroups<Value>;

export type ResponsiveSelectProps<Value extends OptionValue> = Omit<SelectProps<Value>, 'options' | 'variation'> &
  Pick<PickerFrameProps, 'modalTitle' | 'submitBtnLabel'> & {
    options: SelectOptions<Value>;
    /** The names of the two wheels on which a phone shows groups. */
    accessibilityLabelLeftGroup?: string;
    accessibilityLabelRightGroup?: string;
  };

function isList<Value extends OptionValue>(options: SelectOptions<Value>): options is readonly SelectOption<Value>[] {
  return Array.isArray(options);
}

/** On wide screens a drop-down list, and on phones a dialog with wheels. */
export function ResponsiveSelect<Value extends OptionValue>({
  options,
  modalTitle,
  submitBtnLabel,
  isLoading,
  accessibilityLabelLeftGroup,
  accessibilityLabelRightGroup,
  onSelect,
  ...props
}: ResponsiveSelectProps<Value>) {
  const { isXS } = useResponsive().currentBreakpoint;
  if (!isXS) {
    const list = isList(options) ? options : extractOptionsFromGroups(options);
    return <Select {...props} options={list} isLoading={isLoading} onSelect={onSelect} />;
  }

  const pickerProps = { ...props, modalTitle, submitBtnLabel, onSubmit: onSelect };
  if (isList(options)) return <Picker {...pickerProps} options={options.filter(({ disabled }) => !disabled)} />;
  return (
    <PickersGroup
      {...pickerProps}
      optionsGroups={removeDisabledOptionsFromGroups(options)}
      accessibilityLabelLeft={accessibilityLabelLeftGroup}
      accessibilityLabelRight={accessibilityLabelRightGroup}
    />
  );
}

/** Removes disabled options. A group without any left stays, so that the guest sees that it is empty. */
export function removeDisabledOptionsFromGroups<Value extends OptionValue>(
  groups: SelectOptionGroups<Value>,
): SelectOptionGroups<Value> {
  return Object.fromEntries(
    Object.entries(groups).map(([name, options]) => [name, options.filter(({ disabled }) => !disabled)]),
  );
}

/** All options in one list. Each begins with its group's name: "Today, 12:30PM". */
export function extractOptionsFromGroups<Value extends OptionValue>(
  groups: SelectOptionGroups<Value>,
): SelectOption<Value>[] {
  return Object.entries(groups).flatMap(([name, options]) =>
    options.map((option) => ({ ...option, label: option.label ? `${name}, ${option.label}` : name })),
  );
}
