import type { ComponentProps } from 'react';
import { useIntl } from 'react-intl';
import { type GestureResponderEvent, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { HapticFeedbackStyle, triggerHapticFeedback } from '@/device/haptics/triggerHapticFeedback';
import { webOnlyStyles } from '@/device/platform/webOnlyStyles';
import { Icon } from '@/plinth/icons';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { canHover } from '@/plinth/theme/canHover';
import { focusRing } from '@/plinth/theme/focusRing';

type Props = Omit<ComponentProps<typeof Pressable>, 'children' | 'style'> & { style?: StyleProp<ViewStyle> };
type PressableState = { pressed: boolean; hovered?: boolean };

/** The way from the menu to the dietary preferences. */
export function MenuDietaryPreferencesToggle({ onPress, style, ...props }: Props) {
  const { formatMessage } = useIntl();

  const press = (event: GestureResponderEvent) => {
    onPress?.(event);
    triggerHapticFeedback(HapticFeedbackStyle.Soft);
  };

  return (
    <Pressable
      role="button"
      {...props}
      onPress={press}
      style={({ pressed, hovered }: PressableState) => [
        styles.row,
        browserStyle,
        hovered && canHover && styles.hovered,
        pressed && styles.pressed,
        style,
      ]}
    >
      <BodyText sizeMatch={['16', '18']} style={styles.text}>
        {formatMessage({ id: 'bua4rU', defaultMessage: 'Set your dietary preferences here or in your account.' })}
      </BodyText>
      <View style={styles.badge}>
        <Icon name="IconArrowRight" width={24} height={24} color={theme.colors.KALE} />
      </View>
    </Pressable>
  );
}

const browserStyle = [focusRing, webOnlyStyles({ transition: theme.transitions.presets.colorsAndOpacity })];

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[4],
    padding: theme.spacing[4],
    borderRadius: theme.radius.large,
    backgroundColor: theme.colors.CUCUMBER,
  },
  hovered: { backgroundColor: theme.colors.CUCUMBER_HOVER },
  pressed: { opacity: 0.7 },
  text: { flex: 1, color: theme.colors.KALE },
  badge: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: theme.colors.CREAM,
  },
});
