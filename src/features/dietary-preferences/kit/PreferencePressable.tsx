import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { triggerHapticFeedback } from '@/device/haptics/triggerHapticFeedback';
import { webOnlyStyles } from '@/device/platform/platform';
import { getRestrictionLabel } from '@/domain/dietary-preferences/preferenceNames';
import { ChoicePressable, type ChoicePressableProps } from '@/plinth/choices/ChoicePressable';
import { theme } from '@/plinth/theme';
import { canHover } from '@/plinth/theme/canHover';
import { focusRing } from '@/plinth/theme/focusRing';

export type PreferenceButtonProps = Omit<
  ChoicePressableProps,
  'children' | 'style' | 'checked' | 'disabled' | 'onPress'
> & {
  /** An allergen or a dietary restriction by the order API's name. */
  restriction: string;
  isChecked: boolean;
  isDisabled?: boolean;
  /** Shows a placeholder while the customer's selection is loading. */
  isLoading?: boolean;
  toggleRestriction: (restriction: string) => void;
  style?: StyleProp<ViewStyle>;
};

type Props = Omit<PreferenceButtonProps, 'isLoading'> & {
  /** Draws the content, with the restriction's label and in the button's color. */
  children: (label: string, color: string) => ReactNode;
};

type PressableState = { pressed: boolean; hovered?: boolean };

/** A button that the customer ticks to avoid something. */
export function PreferencePressable({
  restriction,
  isChecked,
  isDisabled = false,
  toggleRestriction,
  style,
  children,
  ...props
}: Props) {
  const { formatMessage } = useIntl();
  const label = getRestrictionLabel(restriction);

  const press = () => {
    toggleRestriction(restriction);
    triggerHapticFeedback();
  };

  return (
    <ChoicePressable
      role="checkbox"
      aria-label={
        isChecked
          ? formatMessage({ id: 'IHnJXb', defaultMessage: 'Deselect {restriction}' }, { restriction: label })
          : formatMessage({ id: 'I08g4t', defaultMessage: 'Select {restriction}' }, { restriction: label })
      }
      {...props}
      checked={isChecked}
      disabled={isDisabled}
      onPress={press}
      style={({ pressed, hovered = false }: PressableState) => [
        styles.box,
        browserStyle,
        isChecked && styles.checked,
        // Right after unticking, the pointer still rests on the button, which must not look ticked then.
        hovered && canHover && !isDisabled && (isChecked ? styles.checkedHovered : styles.hovered),
        pressed && styles.pressed,
        style,
      ]}
    >
      {children(label, isChecked ? theme.colors.CREAM : theme.colors.DARK_KALE)}
    </ChoicePressable>
  );
}

const browserStyle = [focusRing, webOnlyStyles({ transition: theme.transitions.presets.colorsAndOpacity })];

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.colors.OPACITY.SPINACH.NEAR_LIGHTEST,
  },
  hovered: { backgroundColor: theme.colors.OPACITY.SPINACH.LIGHT },
  // With a browser's forced colors, a ticked button would look like the others.
  checked: { backgroundColor: theme.colors.KALE, ...webOnlyStyles({ forcedColorAdjust: 'none' }) },
  checkedHovered: { backgroundColor: theme.colors.KALE_HOVER },
  pressed: { opacity: 0.7 },
});
