import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useSharedValue } from 'react-native-reanimated';

import { OPACITY } from '../theme/opacity';
import { SIZES } from '../theme/sizes';
import { CustomNavigationHeaderGradient, type GradientColors } from './CustomNavigationHeaderGradient';
import { type ButtonsReservedSpace, getRowPadding } from './getRowPadding';
import { type HeaderPalette, headerPalettes } from './headerPalettes';
import { CUSTOM_NAVIGATION_HEADER_BUTTON_SIZE, CUSTOM_NAVIGATION_HEADER_HEIGHT } from './headerSizes';
import type { SafeAreaEdges } from './SafeAreaEdges';
import { useBackgroundAnimation } from './useBackgroundAnimation';
import { useBorderAnimation } from './useBorderAnimation';
import { useInsets } from './useInsets';

export type CustomNavigationHeaderContainerProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  safeAreaEdges?: SafeAreaEdges;
  palette?: HeaderPalette;
  /** The width kept free for each button, in px. */
  buttonSize?: number;
  buttonsReservedSpace?: ButtonsReservedSpace;
  /** How far the content below is scrolled. Without it the header stays as it is at rest. */
  scrollOffsetSV?: SharedValue<number>;
  /** What fades in as the content scrolls; null for a header that stays as it is. */
  transition?: 'background-and-border' | 'gradient' | null;
  /** Of the "gradient" transition: a faint shadow, unless it is given other colours. */
  gradientColors?: GradientColors;
  /** By default touches on the header's empty parts reach what lies under it. */
  pointerEvents?: ViewStyle['pointerEvents'];
  testID?: string;
};

const faintShadow: GradientColors = [OPACITY.DARK_KALE.ALMOST_TRANSPARENT, OPACITY.DARK_KALE.TRANSPARENT];

export function CustomNavigationHeaderContainer({
  children,
  style,
  safeAreaEdges = ['top'],
  palette = 'default',
  buttonSize = CUSTOM_NAVIGATION_HEADER_BUTTON_SIZE,
  buttonsReservedSpace = 'left-and-right',
  scrollOffsetSV,
  transition = 'background-and-border',
  gradientColors = faintShadow,
  pointerEvents = 'box-none',
  testID,
}: CustomNavigationHeaderContainerProps) {
  const containerHeightSV = useSharedValue(0);
  const background = useBackgroundAnimation({ scrollOffsetSV, palette, safeAreaEdges });
  const border = useBorderAnimation({ scrollOffsetSV, palette });
  const insets = useInsets();
  const getPadding = (edge: 'top' | 'right' | 'left') =>
    safeAreaEdges?.includes(edge) ? Math.min(insets[edge], SIZES[12]) : 0;

  return (
    <Animated.View
      testID={testID}
      onLayout={({ nativeEvent }) => containerHeightSV.set(nativeEvent.layout.height)}
      style={[
        styles.header,
        {
          pointerEvents,
          paddingTop: getPadding('top'),
          paddingRight: getPadding('right'),
          paddingLeft: getPadding('left'),
        },
        transition === 'background-and-border'
          ? [background, border]
          : { backgroundColor: headerPalettes[palette].still },
        style,
      ]}
    >
      <View style={[styles.row, { pointerEvents }, getRowPadding(buttonSize, buttonsReservedSpace)]}>{children}</View>
      {transition === 'gradient' && (
        <CustomNavigationHeaderGradient {...{ containerHeightSV, scrollOffsetSV, gradientColors }} />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  header: { zIndex: 1 },
  row: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SIZES[2],
    minHeight: CUSTOM_NAVIGATION_HEADER_HEIGHT,
    paddingVertical: SIZES[2],
  },
});
