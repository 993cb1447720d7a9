import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useResponsive } from '../theme/useResponsive';
import { useContainerSpacing } from './useContainerSpacing';

export type ContainerProps = ComponentProps<typeof View> & {
  size?: ContainerSize;
  /** The space at the sides in px, which replaces the page's own. */
  customSpacing?: number;
  /** Lets the content reach the edges, however wide the page is. */
  removeSpacing?: boolean;
  /** The style of the row around the column. */
  wrapperStyle?: StyleProp<ViewStyle>;
};

/** The column for a page's content. All pages use it, so that their edges line up. */
export function Container({
  size = 'large',
  customSpacing,
  removeSpacing = false,
  style,
  wrapperStyle,
  ...props
}: ContainerProps) {
  const maxWidth = useContainerMaxWidth(size);
  const spacing = useContainerSpacing();
  const frame = !removeSpacing && [maxWidth, { paddingHorizontal: customSpacing ?? spacing }];
  return (
    <View style={[styles.row, wrapperStyle]}>
      <View testID="ot-container" {...props} style={[styles.column, frame, style]} />
    </View>
  );
}

const widths = { medium: 518, large: 1520 } as const;

export type ContainerSize = keyof typeof widths;

export function useContainerMaxWidth(size: ContainerSize): ViewStyle {
  const { isXS } = useResponsive().currentBreakpoint;
  return { maxWidth: isXS ? '100%' : widths[size] };
}

const styles = StyleSheet.create({ row: { width: '100%', alignItems: 'center' }, column: { width: '100%' } });
