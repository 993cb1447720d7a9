import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { theme } from '@/plinth/theme';

/** The list of categories, from top to bottom. */
export function MenuTopDownCategoriesContainer({
  contentContainerStyle,
  ...props
}: ComponentProps<typeof Animated.ScrollView>) {
  const { bottom } = useSafeAreaInsets();
  const paddingBottom = Math.max(bottom, theme.spacing[8]) + (bottom > 0 ? theme.spacing[4] : 0);
  return (
    <Animated.ScrollView {...props} contentContainerStyle={[styles.list, { paddingBottom }, contentContainerStyle]} />
  );
}

const styles = StyleSheet.create({ list: { gap: theme.spacing[4], paddingHorizontal: theme.spacing[4] } });
