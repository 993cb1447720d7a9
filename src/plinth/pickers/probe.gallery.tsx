/*
 * Shows one wheel of eight rows that starts at its third, logs each value it reports and then
 * stores it, with 600 px of empty space below for scrolling.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PickerControl } from './PickerControl';
export const title = 'Probe pickers';
const options = 'abcdefgh'.split('').map((value) => ({ value, label: `Row ${value}` }));
export default function Probe() {
  const [value, setValue] = useState('c');
  return (
    <View style={{ marginBottom: 600 }}>
      <PickerControl
        value={value}
        options={options}
        accessibilityLabel="Probe"
        onChange={(v) => {
          console.log('CHANGE', v);
          setValue(v);
        }}
      />
    </View>
  );
}
