/*
 * Renders one option as a button inside a list item. A disabled one loses its onPress but is not
 * disabled for Pressable, which is what keeps it focusable.
 */
import { type ComponentProps, useImperativeHandle, useRef } from 'react';
import { type HostInstance, Pressable, View } from 'react-native';

import { useDisabledMark } from '../icons/useDisabledMark';
import { getSelectedRowState } from '../pickers/pickerLook';

export type ListBoxOptionProps = Omit<ComponentProps<typeof Pressable>, 'disabled'> & {
  isSelected?: boolean;
  /** Ignores presses but takes the focus. Otherwise the arrow keys and the screen reader couldn't go past it. */
  disabled?: boolean;
};

/**
 * Takes onPress out of the props, because the spread at the end would otherwise put it back on a
 * disabled row.
 */
export function ListBoxOption({ isSelected = false, disabled = false, onPress, ref, ...props }: ListBoxOptionProps) {
  const row = useRef<HostInstance>(null);
  // The row needs a ref of its own for useDisabledMark, so the caller's ref is filled from that
  // one.
  useImperativeHandle(ref, () => row.current as HostInstance);
  useDisabledMark(row, disabled);
  return (
    <View role="listitem">
      <Pressable
        ref={row}
        role="button"
        {...getSelectedRowState(isSelected)}
        aria-disabled={disabled}
        onPress={disabled ? undefined : onPress}
        {...props}
      />
    </View>
  );
}
