/*
 * Lets the user pick a group on one wheel and an option in it on the other. What the wheels show
 * is pending: usePickerState holds the option, and the group is derived from it where possible.
 * Turning the left wheel selects the new group's first option, which in turn sets the right wheel.
 * Submitting passes the choice on and dismissing drops it; both also clear the stored group, so
 * that the next opening starts from the submitted value.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useUniqueNativeID } from '../theme/useUniqueNativeID';
import { getSpokenLabel, type Option, type OptionGroups, type OptionValue } from './options';
import { PickerContainer, type PickerFrameProps } from './PickerContainer';
import { PickerControl } from './PickerControl';
import { usePickerState } from './usePickerState';

export type PickersGroupProps<Value extends OptionValue> = PickerFrameProps & {
  /**
   * Values should be unique across groups, since a group is looked up by value and the first match
   * wins.
   */
  optionsGroups: OptionGroups<Value>;
  value?: Value;
  onSubmit: (value: Value) => void;
  /** The names of the two wheels; by default that of the trigger. */
  accessibilityLabelLeft?: string;
  accessibilityLabelRight?: string;
};

/** A choice among grouped options. The left wheel chooses the group, and the right one an option in it. */
export function PickersGroup<Value extends OptionValue>({
  optionsGroups,
  value,
  onSubmit,
  accessibilityLabelLeft,
  accessibilityLabelRight,
  ...frameProps
}: PickersGroupProps<Value>) {
  const { label, accessibilityLabel } = frameProps;
  const labelID = useUniqueNativeID('picker-label');
  // The heading with this id exists only if there is a label.
  const describedBy = label ? labelID : undefined;
  const picker = usePickerState({ value, options: extractAllGroupsOptions(optionsGroups), onSubmit });
  // The trigger names the submitted group, not the one the wheel is turned to.
  const [committedGroup] = getSelectedValueParentGroup(optionsGroups, value);
  // An empty group has no option to choose, so the wheel's group is stored separately.
  const [turnedGroup, setTurnedGroup] = useState('');
  // The stored name is used only when no group holds the pending value. Turned to an empty Sunday,
  // the value is undefined, the lookup gives [], and group becomes "Sunday". As the right wheel's
  // key, group also remounts that wheel on a change, so nothing carries over from the previous
  // list.
  const [group = turnedGroup] = getSelectedValueParentGroup(optionsGroups, picker.selectedOptionValue);

  return (
    <PickerContainer
      {...frameProps}
      labelNativeID={labelID}
      selectedOptionLabel={getSpokenLabel(committedGroup, picker.selectedOptionLabel)}
      canSubmit={picker.canSubmit}
      onSubmitBtnPress={() => {
        picker.handleSubmit();
        setTurnedGroup('');
      }}
      onDismiss={() => {
        picker.resetSelectedOptionValue();
        setTurnedGroup('');
      }}
    >
      <View style={styles.wheels}>
        <View style={styles.wheel}>
          <PickerControl
            value={group}
            options={getOptionGroupsLabels(optionsGroups)}
            selectionBorderRadius="left"
            accessibilityLabel={accessibilityLabelLeft || accessibilityLabel}
            accessibilityDescribedBy={describedBy}
            onChange={(name) => {
              // An empty group gives undefined here, which clears the pending option.
              picker.setSelectedOptionValue(optionsGroups[name]?.[0]?.value);
              // Stored for groups with options too: if the pending option disappears while the
              // dialogue is open, the wheel stays on its group.
              setTurnedGroup(name);
            }}
          />
        </View>
        <View style={styles.wheel}>
          <PickerControl
            key={group}
            value={picker.selectedOptionValue}
            options={optionsGroups[group]}
            selectionBorderRadius="right"
            accessibilityLabel={accessibilityLabelRight || accessibilityLabel}
            accessibilityDescribedBy={describedBy}
            onChange={picker.setSelectedOptionValue}
          />
        </View>
      </View>
    </PickerContainer>
  );
}

/**
 * The rows follow the object's key order, in which names that are whole numbers come first: "10"
 * would stand before "Today".
 */
export function getOptionGroupsLabels(groups: OptionGroups): Option<string>[] {
  return Object.keys(groups).map((name) => ({ label: name, value: name }));
}

/**
 * Empty groups add nothing: groups of 2, 0 and 1 options give a list of 3.
 */
export function extractAllGroupsOptions<Value extends OptionValue>(groups: OptionGroups<Value>): Option<Value>[] {
  return Object.values(groups).flat();
}

/** The name and the options of the first group with this value; empty when there is none. */
export function getSelectedValueParentGroup<Value extends OptionValue>(
  groups: OptionGroups<Value>,
  value: Value | undefined,
): [name: string, options: readonly Option<Value>[]] | [] {
  // The empty array leaves a destructured name undefined, so a default such as turnedGroup can
  // step in.
  return Object.entries(groups).find(([, options]) => options.some((option) => option.value === value)) ?? [];
}

/**
 * The zero basis gives both wheels half the width, however long their labels are.
 */
const styles = StyleSheet.create({
  wheels: { flexDirection: 'row' },
  wheel: { flexGrow: 1, flexShrink: 0, flexBasis: 0 },
});
