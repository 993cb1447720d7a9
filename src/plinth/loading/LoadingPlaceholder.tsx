import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { SwingingView } from '../motion/SwingingView';
import { VStack } from '../stacks/VStack';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';

/** The color of a placeholder, and the color to which it changes. */
export const placeholderPalettes = {
  darkestGray: { background: '#666666', foreground: '#999999' },
  darkGray: { background: '#f2f1e5', foreground: '#e2e1d5' },
  gray: { background: '#f3f3f3', foreground: '#ecebeb' },
  cream: { background: '#f0eee2', foreground: '#e7e6dd' },
  quinoa: { background: '#e8dcc6', foreground: '#f1eadc' },
  darkGreen: { background: '#00473c', foreground: '#9cb9a1' },
  lightGreen: { background: '#92b19a', foreground: '#9cb9a1' },
  cucumber: { background: '#cddbcc', foreground: '#d5e1d3' },
  lightestGreen: { background: '#d0d7c9', foreground: '#c5d2c4' },
  lightestKale: { background: '#e4e8e3', foreground: '#e8f1e7' },
  lightGray: { background: '#00000000', foreground: '#0e150e3d' },
} as const;

export type PlaceholderPalette = keyof typeof placeholderPalettes;

type LoadingPlaceholderProps = {
  /** A number of rows, or one for each breakpoint. */
  rows?: number | readonly number[];
  columns?: number | readonly number[];
  /** By default the blocks of a row share its width. */
  columnWidth?: number;
  /** A height for all rows, or one for each. Further rows have the last height. */
  rowHeight?: number | readonly number[];
  gridGap?: number;
  gridGapX?: number;
  gridGapY?: number;
  /** The time of one shimmer, in ms. */
  speed?: number;
  borderRadius?: number;
  palette?: PlaceholderPalette;
  bgColor?: string;
  fgColor?: string;
  /** Covers its parent. */
  floating?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Shimmering blocks in place of content that is still loading. */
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

type LoadingPlaceholderRowProps = {
  height: number | undefined;
  gap: number;
  columnCount: number;
  columnWidth: number | undefined;
  borderRadius: number;
  colors: readonly [string, string];
  speed: number;
};

export function LoadingPlaceholderRow(props: LoadingPlaceholderRowProps) {
  const { height = SIZES[4], gap, columnCount, columnWidth, borderRadius, colors, speed } = props;
  const [backgroundColor, foregroundColor] = colors;
  const width = columnWidth === undefined ? { flex: 1 } : { width: columnWidth };
  return (
    <View style={[styles.row, { height, gap }]}>
      {Array.from({ length: columnCount }, (_, index) => (
        <SwingingView
          // biome-ignore lint/suspicious/noArrayIndexKey: blocks have nothing but their place
          key={index}
          swing={{
            from: { backgroundColor },
            to: { backgroundColor: foregroundColor },
            duration: speed,
            // Every second block starts half a shimmer later, so that the light seems to move along the row.
            delay: index % 2 ? speed / 2 : 0,
          }}
          style={[width, { backgroundColor, borderRadius }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
});
