import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { VStack } from '../stacks/VStack';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { LoadingPlaceholderRow } from './LoadingPlaceholderRow';
import { type PlaceholderPalette, placeholderPalettes } from './placeholderPalettes';

type LoadingPlaceholderProps = {
  /** One number, or one for each breakpoint. */
  rows?: number | readonly number[];
  columns?: number | readonly number[];
  /** By default the blocks of a row share its width. */
  columnWidth?: number;
  /** One height for all rows, or one for each; the last one serves the rows after it. */
  rowHeight?: number | readonly number[];
  gridGap?: number;
  gridGapX?: number;
  gridGapY?: number;
  /** One sweep of the shimmer, in ms. */
  speed?: number;
  borderRadius?: number;
  palette?: PlaceholderPalette;
  bgColor?: string;
  fgColor?: string;
  /** Lies over its parent and fills it. */
  floating?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Shimmering blocks in place of content that is on its way. */
export function LoadingPlaceholder({
  rows = 1,
  columns = 1,
  columnWidth,
  rowHeight,
  gridGap = SIZES[4],
  gridGapX = gridGap,
  gridGapY = gridGap,
  speed = 600,
  borderRadius = RADIUS.medium,
  palette = 'gray',
  bgColor = placeholderPalettes[palette].background,
  fgColor = placeholderPalettes[palette].foreground,
  floating = false,
  style,
}: LoadingPlaceholderProps) {
  const { match } = useResponsive();
  const rowCount = typeof rows === 'number' ? rows : match(rows);
  const columnCount = typeof columns === 'number' ? columns : match(columns);
  const heights = typeof rowHeight === 'object' ? rowHeight : [rowHeight];
  return (
    <View aria-hidden testID="ot-loading-placeholder-view" style={[floating && StyleSheet.absoluteFill, style]}>
      <VStack role="none" gap={gridGapY}>
        {Array.from({ length: rowCount }, (_, index) => (
          <LoadingPlaceholderRow
            // biome-ignore lint/suspicious/noArrayIndexKey: rows have nothing but their place
            key={index}
            height={heights[index] ?? heights.at(-1)}
            gap={gridGapX}
            columnCount={columnCount}
            columnWidth={columnWidth}
            borderRadius={borderRadius}
            colors={[bgColor, fgColor]}
            speed={speed}
          />
        ))}
      </VStack>
    </View>
  );
}
