import { type ComponentProps, type ReactNode, useImperativeHandle, useRef } from 'react';
import { type HostInstance, type ScrollView, type ScrollViewInstance, View } from 'react-native';
import Animated, {
  type AnimatedRef,
  type SharedValue,
  useAnimatedRef,
  useDerivedValue,
  useScrollOffset,
  useSharedValue,
} from 'react-native-reanimated';

import { useReduceMotionStatus } from '../motion/useReduceMotionStatus';
import { getItems } from '../stacks/stackProps';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { EdgeFade } from './EdgeFade';
import { findHiddenItems, getOffsetToShow, type ItemPlace } from './findHiddenItems';
import { HorizontalScrollRailNav, type HorizontalScrollRailNavProps } from './HorizontalScrollRailNav';
import { SectionHeader, type SectionHeaderProps } from './SectionHeader';
import { useEdgeFades } from './useEdgeFades';

type HeaderProps = Omit<
  HorizontalScrollRailHeaderProps,
  'prevItemIndexSV' | 'nextItemIndexSV' | 'onPrevBtnPress' | 'onNextBtnPress' | 'prevBtnA11yLabel' | 'nextBtnA11yLabel'
>;

export type HorizontalScrollRailProps = ComponentProps<typeof ScrollView> &
  HeaderProps & {
    /** The space between items, in px. */
    gap?: number;
    /**
     * The space at both sides of the row, in px. With a negative value, the row reaches into its parent's padding,
     * while its first item still lines up with the heading above.
     */
    outerOffset?: number;
    footerText?: string;
    /** Fades the row at each end where there is more. */
    scrollGradientOverlayEnabled?: boolean;
    /** The color of the rail's background. */
    scrollGradientBaseColor?: string;
  };

/** Cards in a row that scrolls sideways, with arrows for guests who don't swipe. */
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
  // The scroll position is in shared values, so that scrolling doesn't render the rail again.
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

export function HorizontalScrollRailFooterText({ children }: { children: ReactNode }) {
  const paddingTop = useResponsive().match([SIZES[2], SIZES[4]]);
  return (
    <BodyText size={4} style={{ color: OPACITY.DARK_KALE.DARKER, paddingTop }}>
      {children}
    </BodyText>
  );
}

type HorizontalScrollRailItemProps = {
  index: number;
  railItemsRef: RailItemsRef;
  onLayout?: () => void;
  children?: ReactNode;
};

export function HorizontalScrollRailItem({ index, railItemsRef, onLayout, children }: HorizontalScrollRailItemProps) {
  return (
    <View
      ref={(item) => {
        if (!item) return;
        const items = railItemsRef.current;
        items.set(index, item);
        return () => {
          items.delete(index);
        };
      }}
      onLayout={onLayout}
    >
      {children}
    </View>
  );
}

type HorizontalScrollRailHeaderProps = HorizontalScrollRailNavProps &
  Pick<SectionHeaderProps, 'headingIcon' | 'subtitle' | 'titleStyle'> & {
    heading?: string;
    headerVariation?: SectionHeaderProps['variation'];
    withoutHeaderBorder?: boolean;
    /** The count's position: beside the heading, or before the arrows. Without this, the count is hidden. */
    countPosition?: 'left' | 'right';
    /** The space below the header, in px. */
    headerBottomSpacing?: number;
  };

export function HorizontalScrollRailHeader({
  heading = '',
  headingIcon,
  subtitle,
  titleStyle,
  headerVariation,
  withoutHeaderBorder,
  count,
  countPosition,
  headerPalette,
  headerBottomSpacing = SIZES[4],
  ...nav
}: HorizontalScrollRailHeaderProps) {
  return (
    <View style={{ marginBottom: headerBottomSpacing }}>
      <SectionHeader
        {...{ heading, headingIcon, subtitle, titleStyle }}
        subtitleStyle={{ color: COLORS.CHARCOAL }}
        variation={headerVariation}
        withoutBorder={withoutHeaderBorder}
        palette={headerPalette}
        count={countPosition === 'left' ? count : 0}
      >
        <HorizontalScrollRailNav {...nav} headerPalette={headerPalette} count={countPosition === 'right' ? count : 0} />
      </SectionHeader>
    </View>
  );
}

type RailNavigation = {
  railRef: AnimatedRef<ScrollViewInstance>;
  railItemsRef: RailItemsRef;
  scrollOffset: SharedValue<number>;
  railWidth: SharedValue<number>;
  outerOffset: number;
};

/** Follows which items are out of view, on the thread that draws, and scrolls to them. */
export function useRailNavigationState({
  railRef,
  railItemsRef,
  scrollOffset,
  railWidth,
  outerOffset,
}: RailNavigation) {
  const isStill = useReduceMotionStatus() === 'enabled';
  const places = useSharedValue<readonly ItemPlace[]>([]);
  const inset = Math.abs(outerOffset);

  // All values are read in this function itself. An animation doesn't follow values that another function reads.
  const hiddenItems = useDerivedValue(() =>
    findHiddenItems({ places: places.get(), scrollOffset: scrollOffset.get(), railWidth: railWidth.get(), inset }),
  );
  const prevItemIndexSV = useDerivedValue(() => hiddenItems.get().previous);
  const nextItemIndexSV = useDerivedValue(() => hiddenItems.get().next);

  const scrollToItem = (index: number) => {
    const view = { places: places.get(), scrollOffset: scrollOffset.get(), railWidth: railWidth.get(), inset };
    railRef.current?.scrollTo({ x: getOffsetToShow(index, view), animated: !isStill });
  };

  return {
    prevItemIndexSV,
    nextItemIndexSV,
    scrollToPreviousItem: () => scrollToItem(prevItemIndexSV.get()),
    scrollToNextItem: () => scrollToItem(nextItemIndexSV.get()),
    /** Call this whenever the size of an item or of the row may have changed. */
    measureItems() {
      const items = [...railItemsRef.current].sort(([first], [second]) => first - second).map(([, item]) => item);
      const start = items[0]?.offsetLeft ?? 0;
      places.set(items.map(({ offsetLeft, offsetWidth }) => ({ x: offsetLeft - start, width: offsetWidth })));
    },
  };
}

/** The items of a rail by their position, so that they can be measured. */
export function useRailItemsRef() {
  return useRef(new Map<number, HostInstance>());
}

type RailItemsRef = ReturnType<typeof useRailItemsRef>;
