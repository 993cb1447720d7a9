/*
 * Draws a row of buttons that act as radio buttons. The group holds no choice of its own: a press
 * reports the item's value through `onChange`, and the mark moves only when the caller passes that
 * value back as `value`. `useRadioKeys` gets the row through its ref.
 */
import { StyleSheet, View } from 'react-native';

import { useRadioKeys } from '../focus/useRadioKeys';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { spaceKeyProps } from '../theme/keyProps';
import { SIZES, type SpacingStep } from '../theme/sizes';
import { useUniqueNativeID } from '../theme/useUniqueNativeID';
import { Button } from './Button';
import type { ButtonSize } from './buttonSizes';

export type ButtonGroupOption<Value> = {
  value: Value;
  label: string;
  /**
   * Shown below the button, and tied to it by an ID for screen readers.
   */
  helperText?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  disabled?: boolean;
};

export type ButtonGroupProps<Value> = {
  /**
   * Without a value, or with one that no item has, no button is checked.
   */
  value?: Value;
  /** The options. Each value may occur only once. */
  items: readonly ButtonGroupOption<Value>[];
  size?: ButtonSize;
  gap?: SpacingStep;
  itemsHorizontalPadding?: SpacingStep;
  /** Makes all buttons equally wide, so that they fill the row. */
  fluid?: boolean;
  /** When set, true or false, it overrules `isDisabled` of the items. */
  isDisabled?: boolean;
  /**
   * Not called when the active button is pressed again.
   */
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
  // Has to stay above the early return, because hooks must run in the same order on every render,
  // also when `items` goes from empty to filled.
  const group = useRadioKeys();
  if (items.length === 0) return null;
  return (
    <View ref={group} role="radiogroup" style={styles.row}>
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

/**
 * An option together with what the group works out for it: whether it is active, its gap and the
 * shared sizes.
 */
type ButtonGroupItemProps<Value> = ButtonGroupOption<Value> & {
  setValue: (value: Value) => void;
  isActive: boolean;
  size?: ButtonSize;
  /**
   * The space after the item. The last one gets none: of three items, the first two have a gap,
   * and the row ends flush with its last button.
   */
  gap?: SpacingStep;
  horizontalPadding?: SpacingStep;
  fluid?: boolean;
};

export function ButtonGroupItem<Value>({
  value,
  setValue,
  isActive,
  disabled,
  label,
  accessibilityLabel,
  accessibilityHint,
  helperText,
  size,
  gap,
  horizontalPadding,
  fluid,
}: ButtonGroupItemProps<Value>) {
  // Made even if there is no helper text, since a hook can't depend on that. The button refers to
  // it only when the text is drawn.
  const helperTextID = useUniqueNativeID('button-group-item-helper-text');
  return (
    <View style={[styles.item, fluid && styles.fluid, gap && { marginRight: SIZES[gap] }]}>
      <Button
        {...spaceKeyProps}
        palette={isActive ? 'primaryOutline' : 'muted'}
        size={size}
        disabled={disabled}
        accessibilityRole="radio"
        accessibilityLabel={accessibilityLabel}
        accessibilityHint={accessibilityHint}
        accessibilityState={{ checked: isActive, disabled }}
        aria-describedby={helperText ? helperTextID : undefined}
        onPress={isActive ? undefined : () => setValue(value)}
        style={[horizontalPadding && { paddingHorizontal: SIZES[horizontalPadding] }, styles.button]}
      >
        {label}
      </Button>
      {helperText ? (
        <BodyText size={5} nativeID={helperTextID} style={styles.helperText}>
          {helperText}
        </BodyText>
      ) : null}
    </View>
  );
}

/**
 * `fluid` gives each item the same share of the row, while other items are as wide as their
 * content and shrink if space runs out. The button's `minHeight` replaces the one from its size,
 * and being a minimum, it still lets a wrapped label grow.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  item: { flexShrink: 1 },
  fluid: { flex: 1 },
  button: { minHeight: SIZES[10] },
  helperText: { marginTop: SIZES[2], textAlign: 'center', color: COLORS.CHARCOAL },
});
