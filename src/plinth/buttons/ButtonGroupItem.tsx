/*
 * Draws one choice of a button group as a radio button, with an optional helper text below it. The
 * choice holds no state: `isActive` comes from outside, and a press only hands the item's own
 * `value` to `setValue`. The helper text stands outside the button and is tied to it by an id, so
 * that assistive technology reads it as the button's description.
 */
import { StyleSheet, View } from 'react-native';

import { BodyText } from '../text/BodyText';
import { COLORS } from '../theme/colors';
import { SIZES, type SpacingStep } from '../theme/sizes';
import { spaceKeyProps } from '../theme/spaceKeyProps';
import { useUniqueNativeID } from '../theme/useUniqueNativeID';
import { Button } from './Button';
import type { ButtonGroupOption } from './ButtonGroup';
import type { ButtonSize } from './buttonSizes';

export type ButtonGroupItemProps<Value> = ButtonGroupOption<Value> & {
  setValue: (value: Value) => void;
  isActive: boolean;
  size?: ButtonSize;
  gap?: SpacingStep;
  horizontalPadding?: SpacingStep;
  fluid?: boolean;
};

/**
 * An active item gets no `onPress`, so choosing it again reports nothing. An empty `helperText`
 * counts as none. With `fluid`, `flex: 1` lets items side by side share the row evenly.
 */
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
  // Called even without a helper text, because hooks must run in the same order on each render.
  // The id reaches `aria-describedby` only when the text is drawn, so it doesn't point to an
  // absent element.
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

const styles = StyleSheet.create({
  item: { flexShrink: 1 },
  fluid: { flex: 1 },
  button: { minHeight: SIZES[10] },
  helperText: { marginTop: SIZES[2], textAlign: 'center', color: COLORS.CHARCOAL },
});
