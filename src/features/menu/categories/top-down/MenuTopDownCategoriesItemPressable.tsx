import type { ComponentProps } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

type MenuTopDownCategoriesItemPressableProps = Omit<ComponentProps<typeof Pressable>, 'onPress' | 'style'> & {
  categoryId: string;
  onPress: (categoryId: string) => void;
};

export function MenuTopDownCategoriesItemPressable({
  categoryId,
  onPress,
  ...props
}: MenuTopDownCategoriesItemPressableProps) {
  return (
    <Pressable
      role="button"
      {...props}
      onPress={() => onPress(categoryId)}
      style={({ pressed }) => [styles.row, focusRing, pressed && styles.pressed]}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4], borderRadius: theme.radius.large },
  pressed: { opacity: 0.7 },
});
