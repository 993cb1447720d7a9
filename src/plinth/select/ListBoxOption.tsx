import type { ComponentProps } from 'react';
import { Pressable, View } from 'react-native';

import { getSelectedRowState } from '../pickers/getSelectedRowState';

export type ListBoxOptionProps = ComponentProps<typeof Pressable> & { isSelected?: boolean };

export function ListBoxOption({ isSelected = false, ...props }: ListBoxOptionProps) {
  return (
    <View role="listitem">
      <Pressable role="button" {...getSelectedRowState(isSelected)} {...props} />
    </View>
  );
}
