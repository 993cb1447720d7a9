/*
 * Lays chips out in a row and gives them the selected value and the handler through
 * ChipMenuContext; it stores no selection itself.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFluidSize } from '../theme/useFluidSize';
import { ChipMenuContext, type ChipValue } from './ChipMenuContext';

export type ChipMenuProps<Value extends ChipValue> = Omit<ComponentProps<typeof View>, 'children'> & {
  value?: Value;
  onChange: (value: Value) => void;
  /** The chips. */
  children: ReactNode;
};

/** Makes the chips in it a choice of one. */
export function ChipMenu<Value extends ChipValue>({
  value,
  onChange,
  style,
  children,
  ...props
}: ChipMenuProps<Value>) {
  // The hook returns a function, hence the second call; the result is added to the row's style as
  // its gap.
  const gap = useFluidSize()(8, 12);
  return (
    <ChipMenuContext value={{ value, onChange }}>
      <View role="radiogroup" {...props} style={[styles.row, { gap }, style]}>
        {children}
      </View>
    </ChipMenuContext>
  );
}

const styles = StyleSheet.create({ row: { width: '100%', flexDirection: 'row' } });
