import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { theme } from '@/plinth/theme';

const anchors = {
  left: { left: 0 },
  right: { right: 0 },
  full: { left: 0, right: 0 },
} as const;

type Props = PropsWithChildren<{ anchor?: keyof typeof anchors; style?: StyleProp<ViewStyle> }>;

/** Holds floating buttons at the bottom of the screen. Touches beside them reach what lies beneath. */
export function FloatingButtonsContainer({ anchor = 'right', style, ...props }: Props) {
  return <View {...props} style={[styles.layer, style, anchors[anchor]]} />;
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    bottom: 0,
    padding: theme.spacing[4],
    gap: theme.spacing[4],
    pointerEvents: 'box-none',
  },
});
