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
  /** The customer's selection is on its way: a placeholder stands for the button. */
  isLoading?: boolean;
  toggleRestriction: (restriction: string) => void;
  style?: StyleProp<ViewStyle>;
};

type Props = Omit<PreferenceButtonProps, 'isLoading'> & {
  /** Draws what is inside, with its words and in its colour. */
  children: (label: string, color: string) => ReactNode;
};

type PressableState = { pressed: boolean; hovered?: boolean };

/** What the customer ticks when they avoid something. */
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
        // The look of a ticked one would say, right after unticking it, that it is ticked still.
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
  checked: { backgroundColor: theme.colors.KALE },
  checkedHovered: { backgroundColor: theme.colors.KALE_HOVER },
  pressed: { opacity: 0.7 },
});
