import { StyleSheet, View } from 'react-native';

import type { SpacingStep } from '../theme/sizes';
import { ButtonGroupItem } from './ButtonGroupItem';
import type { ButtonSize } from './buttonSizes';

export type ButtonGroupOption<Value> = {
  value: Value;
  label: string;
  helperText?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  disabled?: boolean;
};

export type ButtonGroupProps<Value> = {
  value?: Value;
  /** Their values tell them apart, so each occurs once. */
  items: readonly ButtonGroupOption<Value>[];
  size?: ButtonSize;
  gap?: SpacingStep;
  itemsHorizontalPadding?: SpacingStep;
  /** All buttons share the row equally. */
  fluid?: boolean;
  /** Given either way, it outranks what the items say themselves. */
  isDisabled?: boolean;
  onChange: (value: Value) => void;
};

/** A choice of one out of a few, such as the kind of an address. */
export function ButtonGroup<Value extends string | number>({
  value,
  items,
  size,
  gap = '3',
  itemsHorizontalPadding = '4',
  fluid,
  isDisabled,
  onChange,
}: ButtonGroupProps<Value>) {
  if (items.length === 0) return null;
  return (
    <View role="radiogroup" style={styles.row}>
      {items.map((item, index) => (
        <ButtonGroupItem
          key={item.value}
          {...item}
          setValue={onChange}
          isActive={item.value === value}
          disabled={isDisabled ?? item.disabled}
          size={size}
          gap={index < items.length - 1 ? gap : undefined}
          horizontalPadding={itemsHorizontalPadding}
          fluid={fluid}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
