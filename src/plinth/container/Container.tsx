import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useResponsive } from '../theme/useResponsive';
import { useContainerSpacing } from './useContainerSpacing';

export type ContainerProps = ComponentProps<typeof View> & {
  size?: ContainerSize;
  /** In place of the page's side spacing, in px. */
  customSpacing?: number;
  /** Lets the content reach the edges, however wide the page is. */
  removeSpacing?: boolean;
  /** Of the row around the column. */
  wrapperStyle?: StyleProp<ViewStyle>;
};

/** The column in which all content of a page stands, so that its edges line up. */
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
