import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useContainerSpacing } from '@/plinth/container';
import { theme } from '@/plinth/theme';

type Props = PropsWithChildren<{
  /** For where the caller keeps its content off the edges already. */
  withoutHorizontalSpacing?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

export function MenuDietaryPreferencesContainer({ withoutHorizontalSpacing = false, style, children }: Props) {
  const spacing = useContainerSpacing();
  return (
    <View style={[styles.column, !withoutHorizontalSpacing && { paddingHorizontal: spacing }, style]}>{children}</View>
  );
}

const styles = StyleSheet.create({ column: { gap: theme.spacing[6] } });
