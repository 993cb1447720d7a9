/*
 * Draws a round toggle that opens into a pill with a scrollable row of values. The parent owns
 * `isShown`, and both the toggle and the Escape key only ask it to change. From that flag come
 * separate animations for the pill's size, the values and the two icons, whose delays are matched
 * so that they follow one another. Measured widths go into shared values, so a new layout moves
 * the pill without drawing the component again.
 */
import type { KeyboardEvent, ReactNode } from 'react';
import { Pressable, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import Animated, {
  type DerivedValue,
  interpolate,
  type SharedValue,
  useAnimatedRef,
  useAnimatedStyle,
  useDerivedValue,
  useScrollOffset,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

import { webOnlyProps } from '@/device/platform/platform';

import { useReturnedFocus } from '../focus/useReturnedFocus';
import type { IconName } from '../icons/allIcons';
import { Icon } from '../icons/Icon';
import { EdgeFade } from '../rails/EdgeFade';
import { useEdgeFades } from '../rails/useEdgeFades';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { useUniqueNativeID } from '../theme/useUniqueNativeID';
import {
  DIALOG_HEIGHT_EXPANDED,
  DIALOG_PADDING,
  DIALOG_SIZE_COLLAPSED,
  SMALL_WINDOW_WIDTH,
  TOGGLE_ICON_SIZE,
  TOGGLE_SIZE,
} from './nutritionMetrics';

type NutritionDialogProps = {
  isShown: boolean;
  onTogglePress: () => void;
  toggleA11yLabel: string;
  dialogA11yLabel: string;
  /** The list of values. */
  children: ReactNode;
};

/**
 * Damping without overshoot would need about 2 × √(120 × 0.7) ≈ 18.3. With 14, the pill grows
 * slightly past its size and settles back.
 */
const SPRING = { mass: 0.7, stiffness: 120, damping: 14 };

/** The space that the toggle takes in the open pill. */
const TOGGLE_ROOM = TOGGLE_SIZE + 2 * DIALOG_PADDING;

/** A round button that grows into a pill with nutrition values. First the pill appears, then the values. */
export function NutritionDialog({
  isShown,
  onTogglePress,
  toggleA11yLabel,
  dialogA11yLabel,
  children,
}: NutritionDialogProps) {
  const dialogId = useUniqueNativeID('nutrition-calculator-dialog');
  const isSmall = useResponsive().screenDimensions.width <= SMALL_WINDOW_WIDTH;
  const valuesRef = useReturnedFocus(isShown);
  const scrollRef = useAnimatedRef<ScrollViewInstance>();
  const scrollOffset = useScrollOffset(scrollRef);
  // Both widths are 0 until the first layout reports them.
  const placeWidth = useSharedValue(0);
  const contentWidth = useSharedValue(0);

  // The values get what the toggle leaves free. With a room of 300 and content 220 wide, that is
  // 220, and the full 300 in a small window. Wider content is cut to the room and scrolls. The
  // lower limit of 0 matters before the first layout, when the subtraction is negative.
  const viewWidth = useDerivedValue(() => {
    const room = Math.max(0, placeWidth.get() - TOGGLE_ROOM);
    return withTiming(isSmall ? room : Math.min(room, contentWidth.get()));
  });
  // Opening starts at once. Closing waits 400 ms, just as long as the values take to fade out, and
  // then shrinks for another 400. Change this delay together with the exit time of `presence`, or
  // the values would hang outside the shrinking pill.
  const expansion = useDerivedValue(() =>
    isShown ? withSpring(1, SPRING) : withDelay(400, withTiming(0, { duration: 400 })),
  );
  // The values start to appear after 600 ms, when the pill has had time to grow, and are fully
  // visible at 900.
  const presence = useTimedPresence(isShown, { delay: 600, duration: 300 }, { delay: 0, duration: 400 });
  // The fades at the edges appear only with the values. Before that, nothing is hidden there.
  const readableWidth = useDerivedValue(() => (presence.get() === 1 ? contentWidth.get() : 0));
  const fades = useEdgeFades({ scrollOffset, viewWidth, contentWidth: readableWidth });

  // Maps the progress to a size: 0 gives the round button, 1 the open pill, 0.5 the middle between
  // them. Values above 1, which the spring reaches briefly, go on beyond the open size.
  const pillStyle = useAnimatedStyle(() => {
    const grow = (collapsed: number, expanded: number) => interpolate(expansion.get(), [0, 1], [collapsed, expanded]);
    return {
      width: grow(TOGGLE_SIZE, viewWidth.get() + TOGGLE_ROOM),
      height: grow(DIALOG_SIZE_COLLAPSED, DIALOG_HEIGHT_EXPANDED),
      paddingRight: grow(0, DIALOG_PADDING),
    };
  });
  // The values have their open width from the start and only change their opacity, so they don't
  // shift while the pill grows around them.
  const valuesStyle = useAnimatedStyle(() => ({ width: viewWidth.get(), opacity: presence.get() }));

  const closeByEscape = (event: KeyboardEvent) => {
    // `onTogglePress` opens as well as closes, so without the check for `isShown`, Escape would
    // open a closed dialog. When closed, the key is left to whatever surrounds it.
    if (event.key !== 'Escape' || !isShown) return;
    // The Escape key closes only this dialog, and not the modal around it.
    event.preventDefault();
    onTogglePress();
  };

  // The values are a sibling laid over the pill, not its child. They stay mounted while closed, so
  // their width is known before the first opening. Meanwhile they are hidden from screen readers,
  // ignore presses, and the scroll view is out of the tab order.
  return (
    <View
      {...webOnlyProps({ onKeyDown: closeByEscape })}
      style={styles.place}
      onLayout={({ nativeEvent }) => placeWidth.set(nativeEvent.layout.width)}
    >
      <Animated.View style={[styles.pill, pillStyle]}>
        <NutritionToggle
          isDialogShown={isShown}
          dialogNativeId={dialogId}
          accessibilityLabel={toggleA11yLabel}
          onPress={onTogglePress}
        />
      </Animated.View>
      <Animated.View
        ref={valuesRef}
        aria-hidden={!isShown}
        style={[styles.values, valuesStyle, { pointerEvents: isShown ? 'auto' : 'none' }]}
      >
        <Animated.ScrollView
          ref={scrollRef}
          id={dialogId}
          role="dialog"
          aria-label={dialogA11yLabel}
          tabIndex={isShown ? 0 : -1}
          horizontal
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onContentSizeChange={(width) => contentWidth.set(width)}
          contentContainerStyle={[styles.content, isSmall && styles.wideContent]}
        >
          {children}
        </Animated.ScrollView>
        <EdgeFade side="left" opacity={fades.left} width={SIZES[20]} />
        <EdgeFade side="right" opacity={fades.right} width={SIZES[20]} />
      </Animated.View>
    </View>
  );
}

/**
 * Takes the opening icon away as soon as the pill starts to grow.
 */
const AT_ONCE = { delay: 0, duration: 0 };

type NutritionToggleProps = {
  isDialogShown: boolean;
  dialogNativeId: string;
  accessibilityLabel: string;
  onPress: () => void;
};

/** The round button at the end of the pill. While the pill moves it shows no icon. */
function NutritionToggle({ isDialogShown, dialogNativeId, ...props }: NutritionToggleProps) {
  // After closing, this icon starts at 500 ms and is complete at 1000, while the pill shrinks from
  // 400 to 800.
  const openIconOpacity = useTimedPresence(!isDialogShown, { delay: 500, duration: 500 }, AT_ONCE);
  // Fades in from 600 to 1000 ms after opening, and out during the 400 ms in which the pill still
  // keeps its size.
  const closeIconOpacity = useTimedPresence(isDialogShown, { delay: 600, duration: 400 }, { delay: 0, duration: 400 });
  return (
    <Pressable
      {...props}
      role="button"
      aria-expanded={isDialogShown}
      {...webOnlyProps({ 'aria-haspopup': 'dialog', 'aria-controls': dialogNativeId })}
      style={({ pressed }) => [styles.toggle, pressed && styles.pressed]}
    >
      <ToggleIcon name="IconForkAndPlate" opacity={openIconOpacity} />
      <ToggleIcon name="IconClose" opacity={closeIconOpacity} ground={OPACITY.KALE.LIGHTEST} />
    </Pressable>
  );
}

type ToggleIconProps = { name: IconName; opacity: SharedValue<number>; ground?: string };

/**
 * Both icons fill the button and lie on each other, so only their opacity decides which one is
 * seen. The layer ignores presses, which then reach the button below.
 */
function ToggleIcon({ name, opacity, ground }: ToggleIconProps) {
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.layer, { backgroundColor: ground }, fade]}>
      <Icon name={name} color={COLORS.KALE} width={TOGGLE_ICON_SIZE} height={TOGGLE_ICON_SIZE} />
    </Animated.View>
  );
}

/** In ms. */
type Pace = { delay: number; duration: number };

/** Changes to 1 when something appears and to 0 when it disappears, each with its own timing. */
function useTimedPresence(isPresent: boolean, entry: Pace, exit: Pace): DerivedValue<number> {
  // When `isPresent` changes midway, the animation goes on from the present value, so fast presses
  // cause no jump.
  return useDerivedValue<number>(() => {
    const { delay, duration } = isPresent ? entry : exit;
    return withDelay(delay, withTiming(isPresent ? 1 : 0, { duration }));
  });
}

/**
 * The pill and the values share this height. At equal heights, Android draws the later sibling on
 * top, which is the values.
 */
const ELEVATION = 24;

const styles = StyleSheet.create({
  place: { width: '100%', alignItems: 'flex-end', pointerEvents: 'box-none' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    borderRadius: RADIUS['3xLarge'],
    backgroundColor: COLORS.WHITE,
    shadowColor: COLORS.BLACK,
    shadowOffset: { width: 0, height: SIZES[1] },
    shadowOpacity: 0.33,
    shadowRadius: RADIUS.xxlarge,
    elevation: ELEVATION,
    pointerEvents: 'box-none',
  },
  values: {
    position: 'absolute',
    top: 0,
    right: TOGGLE_ROOM,
    bottom: 0,
    // On Android, elements with a shadow cover those without one. Without this, the pill would hide the values.
    elevation: ELEVATION,
    overflow: 'hidden',
    borderRadius: RADIUS['3xLarge'],
  },
  content: { alignItems: 'center' },
  wideContent: { minWidth: '100%' },
  toggle: { width: TOGGLE_SIZE, height: TOGGLE_SIZE, borderRadius: TOGGLE_SIZE, ...focusRing },
  pressed: { opacity: 0.9 },
  layer: { alignItems: 'center', justifyContent: 'center', borderRadius: TOGGLE_SIZE, pointerEvents: 'none' },
});
