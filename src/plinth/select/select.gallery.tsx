/*
 * Shows the select in four settings: standard, box, nothing chosen and loading. Each specimen goes
 * through one small stateful wrapper, which hands the picked value back to the select, so the
 * samples react to a choice. All share a box of fixed width.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { Select, type SelectProps } from './Select';

export const title = 'Select';

/**
 * Each label doubles as its value. Index 2, 12:00PM, is disabled and has options that can be
 * chosen on both sides.
 */
const times = ['11:30AM', '11:45AM', '12:00PM', '12:15PM', '12:30PM', '12:45PM', '1:00PM', '1:15PM'].map(
  (label, index) => ({ value: label, label, disabled: index === 2 }),
);
const dressings = [
  { value: 1, label: 'On the side' },
  { value: 2, label: 'Mixed in' },
];

/**
 * The given value only seeds the state, so a later change of the prop has no effect. Without one,
 * the state starts undefined, as in the delivery time sample.
 */
function Example<Value extends string | number>({ value, ...props }: Omit<SelectProps<Value>, 'onSelect'>) {
  const [selected, setSelected] = useState(value);
  return (
    <View style={styles.select}>
      <Select {...props} value={selected} onSelect={setSelected} />
    </View>
  );
}

export default function SelectGallery() {
  return (
    <Specimens title="Select">
      <Specimen label="standard">
        <Example label="Pickup time" accessibilityLabel="Pickup time" options={times} value="11:45AM" />
      </Specimen>
      <Specimen label="box">
        <Example label="Dressing" accessibilityLabel="Dressing" options={dressings} value={1} variation="box" />
      </Specimen>
      <Specimen label="nothing chosen">
        <Example label="Delivery time" accessibilityLabel="Delivery time" options={times} variation="box" />
      </Specimen>
      <Specimen label="loading">
        <Example label="Outpost" accessibilityLabel="Outpost" options={dressings} isLoading />
      </Specimen>
    </Specimens>
  );
}

const styles = StyleSheet.create({ select: { width: 220 } });
