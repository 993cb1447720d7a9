import { type ComponentProps, useImperativeHandle } from 'react';
import { type ScrollView, type ScrollViewInstance, View } from 'react-native';
import Animated, { useAnimatedRef, useScrollOffset, useSharedValue } from 'react-native-reanimated';

import { getItems } from '../stacks/getItems';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { EdgeFade } from './EdgeFade';
import { HorizontalScrollRailFooterText } from './HorizontalScrollRailFooterText';
import { HorizontalScrollRailHeader, type HorizontalScrollRailHeaderProps } from './HorizontalScrollRailHeader';
import { HorizontalScrollRailItem } from './HorizontalScrollRailItem';
import { useEdgeFades } from './useEdgeFades';
import { useRailItemsRef } from './useRailItemsRef';
import { useRailNavigationState } from './useRailNavigationState';

type HeaderProps = Omit<
  HorizontalScrollRailHeaderProps,
  'prevItemIndexSV' | 'nextItemIndexSV' | 'onPrevBtnPress' | 'onNextBtnPress' | 'prevBtnA11yLabel' | 'nextBtnA11yLabel'
>;

export type HorizontalScrollRailProps = ComponentProps<typeof ScrollView> &
  HeaderProps & {
    /** Between items, in px. */
    gap?: number;
    /**
     * On both sides of the row, in px. Below zero the row runs into its parent's padding, while its first item still
     * lines up with what stands above.
     */
    outerOffset?: number;
    footerText?: string;
    /** Lets the row vanish at an end where it goes on. */
    scrollGradientOverlayEnabled?: boolean;
    /** Of the ground on which the rail stands. */
    scrollGradientBaseColor?: string;
  };

/** Cards in a row that scrolls sideways, with arrows for those who don't swipe. */
export function HorizontalScrollRail({
  ref,
  children,
  heading,
  headingIcon,
  headerPalette,
  headerVariation,
  headerBottomSpacing,
  subtitle,
  titleStyle,
  withoutHeaderBorder,
  count,
  countPosition,
  showNavControls = true,
  gap = SIZES[4],
  outerOffset = 0,
  footerText,
  scrollGradientOverlayEnabled = false,
  scrollGradientBaseColor = COLORS.WHITE,
  onLayout,
  onContentSizeChange,
  ...props
}: HorizontalScrollRailProps) {
  // All that follows the scrolling lives in these values: the rail is not drawn again for it.
  const railRef = useAnimatedRef<ScrollViewInstance>();
  const scrollOffset = useScrollOffset(railRef);
  const railWidth = useSharedValue(0);
  const contentWidth = useSharedValue(0);
  const railItemsRef = useRailItemsRef();
  const navigation = useRailNavigationState({ railRef, railItemsRef, scrollOffset, railWidth, outerOffset });
  const inset = Math.abs(outerOffset);
  const fades = useEdgeFades({ scrollOffset, viewWidth: railWidth, contentWidth, inset });
  useImperativeHandle(ref, () => railRef.current as ScrollViewInstance);

  const fadeProps = { color: scrollGradientBaseColor, style: { marginHorizontal: outerOffset } };
  return (
    <View>
      {(heading || showNavControls) && (
        <HorizontalScrollRailHeader
          {...{ heading, headingIcon, headerPalette, headerVariation, headerBottomSpacing, subtitle, titleStyle }}
          {...{ withoutHeaderBorder, count, countPosition, showNavControls }}
          prevItemIndexSV={navigation.prevItemIndexSV}
          nextItemIndexSV={navigation.nextItemIndexSV}
          onPrevBtnPress={navigation.scrollToPreviousItem}
          onNextBtnPress={navigation.scrollToNextItem}
        />
      )}
      <View>
        <Animated.ScrollView
          ref={railRef}
          horizontal
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          style={{ marginHorizontal: outerOffset }}
          contentContainerStyle={{ paddingHorizontal: inset, columnGap: gap }}
          {...props}
          onLayout={(event) => {
            railWidth.set(event.nativeEvent.layout.width);
            onLayout?.(event);
          }}
          onContentSizeChange={(width, height) => {
            contentWidth.set(width);
            navigation.measureItems();
            onContentSizeChange?.(width, height);
          }}
        >
          {getItems(children).map(({ key, child }, index) => (
            <HorizontalScrollRailItem key={key} {...{ index, railItemsRef }} onLayout={navigation.measureItems}>
              {child}
            </HorizontalScrollRailItem>
          ))}
        </Animated.ScrollView>
        {scrollGradientOverlayEnabled && (
          <>
            <EdgeFade side="left" opacity={fades.left} {...fadeProps} />
            <EdgeFade side="right" opacity={fades.right} {...fadeProps} />
          </>
        )}
      </View>
      {footerText ? <HorizontalScrollRailFooterText>{footerText}</HorizontalScrollRailFooterText> : null}
    </View>
  );
}
