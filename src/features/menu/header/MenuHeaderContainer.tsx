import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';

import { Container } from '@/plinth/container';
import { useKeptInView } from '@/plinth/notices';
import { theme, useResponsive } from '@/plinth/theme';

export const MENU_HEADER_BORDER_COLOR = {
  INITIAL: theme.colors.OPACITY.TRANSPARENT,
  STICKY: theme.colors.DARK_KALE,
} as const;

export interface MenuHeaderContainerProps {
  /** The menu's scroll offset. On a phone, the border fades in with it. */
  menuGridScrollOffsetSV?: SharedValue<number>;
  /** Leaves less space below. */
  compact?: boolean;
  children?: ReactNode;
}

const { INITIAL, STICKY } = MENU_HEADER_BORDER_COLOR;

export function MenuHeaderContainer({ menuGridScrollOffsetSV, compact = false, children }: MenuHeaderContainerProps) {
  const { minWidth, match } = useResponsive();
  const heightSV = useSharedValue(0);
  const header = useKeptInView();
  const fadingOffsetSV = minWidth.isSM ? undefined : menuGridScrollOffsetSV;

  const border = useAnimatedStyle(() => {
    if (!fadingOffsetSV) return { borderBottomColor: STICKY };
    // Before its first layout, the header's height is 0, by which one can't divide.
    const height = Math.max(1, heightSV.get());
    return { borderBottomColor: interpolateColor(fadingOffsetSV.get(), [0, height], [INITIAL, STICKY]) };
  });

  return (
    <View ref={header} role="banner" onLayout={({ nativeEvent }) => heightSV.set(nativeEvent.layout.height)}>
      <Animated.View style={[styles.frame, border]}>
        <Container
          removeSpacing={!minWidth.isLG}
          style={{
            gap: theme.spacing[3],
            paddingTop: match([0, theme.spacing[4]]),
            paddingBottom: compact ? theme.spacing[2] : match([theme.spacing[2], theme.spacing[4]]),
          }}
        >
          {children}
        </Container>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { borderBottomWidth: 1 } });
