/*
 * Supplies the surroundings of a sheet of location results: what lies behind and beneath it, and
 * what heads or extends its lists. The pieces keep no state of their own. Visibility, channel and
 * toggling come in as props, and the animated pieces ease towards whatever those props now say.
 * Heights, corners and ground come from the sizes module, so a change there reaches the pieces
 * here.
 */
import { useIntl } from 'react-intl';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

import type { OrderChannel } from '@/domain/store/channelMessages';
import { Icon } from '@/plinth/icons';
import { BodyText, DisplayText, type DisplayTextProps } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';
import { TooltipWithBanner } from '@/ui/tooltips/TooltipWithBanner';

import {
  LOCATION_RESULTS_BORDER_RADIUS,
  LOCATION_RESULTS_OTHER_LOCATIONS_TITLE_HEIGHT,
  LOCATION_RESULTS_THEME_BG_COLOR,
  LOCATION_RESULTS_TOGGLE_BTN_HEIGHT,
} from './sizes';

/** Dims what lies behind an open sheet. */
export function LocationResultsBackdrop({ isVisible }: { isVisible: boolean }) {
  // A change of isVisible eases between 0 and 1. The view stays mounted at 0, which is why its
  // style lets touches through: otherwise an unseen layer would catch presses.
  const presence = useDerivedValue(() => withTiming(isVisible ? 1 : 0));
  const style = useAnimatedStyle(() => ({ opacity: presence.get() }));
  return <Animated.View testID="location-results-backdrop" style={[styles.backdrop, style]} />;
}

interface LocationResultsBottomShadowProps {
  /** Follow the sheet. */
  innerContainerAnimatedStyle?: StyleProp<ViewStyle>;
  /**
   * Reaches the inner view alone, so it can change the shadow while the outer area keeps following
   * the sheet.
   */
  innerContainerCollapsedStyle?: StyleProp<ViewStyle>;
}

/** Lies under the sheet, and moves with it. */
export function LocationResultsBottomShadow({
  innerContainerAnimatedStyle,
  innerContainerCollapsedStyle,
}: LocationResultsBottomShadowProps) {
  // The outer view sets the place and the inner one the look, so the two styles that come in don't
  // overwrite each other. Each stands last in its array and wins over the defaults.
  return (
    <Animated.View testID="bottom-shadow-container" style={[styles.shadowArea, innerContainerAnimatedStyle]}>
      <View
        testID="bottom-shadow-inner"
        // The shadow and its ground fade as one.
        needsOffscreenAlphaCompositing
        renderToHardwareTextureAndroid
        style={[styles.shadow, innerContainerCollapsedStyle]}
      />
    </Animated.View>
  );
}

export function LocationsGroupTitle(props: DisplayTextProps) {
  // Props are spread last, so a caller may replace the heading level, the weight or the size.
  return <DisplayText role="heading" aria-level={2} bold sizeMatch={['16']} {...props} />;
}

/**
 * The select in the title picks by channel: outpost gives "Outpost locations", and a value that
 * matches no case, undefined included, gives "Other locations".
 */
const messages = {
  title: {
    id: 'fW71km',
    defaultMessage:
      '{locationSearchType, select, pickup {Ostrel locations} delivery {Delivery locations} outpost {Outpost locations} other {Other locations}}',
  },
  outpostHint: {
    id: 'FND34R',
    defaultMessage: 'An Outpost is a shared drop-off point: Ostrel brings the orders of your office there together.',
  },
  less: { id: 'jOlQD/', defaultMessage: 'less locations' },
  more: { id: 'OykkqE', defaultMessage: 'more locations' },
} as const;

/** Heads what was found on another channel than the one that was searched. */
export function LocationResultsOtherLocationsTitle({
  otherLocationSearchType,
}: {
  /**
   * Left out, it gives the general heading and no hint.
   */
  otherLocationSearchType?: OrderChannel;
}) {
  const { formatMessage } = useIntl();
  // The heading shrinks and is cut at one line, so a long translation neither pushes out the help
  // icon nor outgrows the fixed height. Only outposts get the hint.
  return (
    <View style={styles.title}>
      <BodyText role="heading" aria-level={2} size={2} numberOfLines={1} style={styles.titleText}>
        {formatMessage(messages.title, { locationSearchType: otherLocationSearchType })}
      </BodyText>
      {otherLocationSearchType === 'outpost' && (
        <TooltipWithBanner label={formatMessage(messages.outpostHint)}>
          <Icon name="IconHelp" width={20} height={20} />
        </TooltipWithBanner>
      )}
    </View>
  );
}

interface LocationResultsMoreLocationsToggleProps {
  /** All locations are shown. */
  isToggled: boolean;
  /**
   * The caller must flip isToggled in response: the button doesn't remember it.
   */
  onPress: () => void;
}

export function LocationResultsMoreLocationsToggle({ isToggled, onPress }: LocationResultsMoreLocationsToggleProps) {
  const { formatMessage } = useIntl();
  // Half a turn puts the caret upside down. Opening runs from 0 to 180 degrees, closing back the
  // same way.
  const turn = useDerivedValue(() => withTiming(isToggled ? 180 : 0));
  const caretStyle = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.get()}deg` }] }));
  // The words name what a press will do, not the present state: with all locations shown it offers
  // "less locations". They change at once, while the caret is still turning.
  return (
    <Pressable
      role="button"
      aria-expanded={isToggled}
      onPress={onPress}
      style={({ pressed }) => [styles.toggle, focusRing, pressed && styles.pressed]}
    >
      <Animated.View accessibilityValue={{ text: isToggled ? 'Toggled' : 'Idle' }} style={caretStyle}>
        <Icon name="IconCaretUp" width={16} height={16} />
      </Animated.View>
      <BodyText sizeMatch={['14']}>{formatMessage(isToggled ? messages.less : messages.more)}</BodyText>
    </Pressable>
  );
}

const { colors, spacing } = theme;

/**
 * Toggle and shadow share one radius and one ground, so that they match at the top corners of the
 * sheet. The fixed heights come from sizes too, and text that grows doesn't stretch them.
 */
const styles = StyleSheet.create({
  backdrop: {
    ...StyleSheet.absoluteFill,
    backgroundColor: colors.OPACITY.DARK_KALE.DARKER,
    pointerEvents: 'none',
  },
  shadowArea: { position: 'absolute', inset: spacing[4], pointerEvents: 'none' },
  shadow: {
    ...theme.elevations[4],
    flex: 1,
    borderRadius: LOCATION_RESULTS_BORDER_RADIUS,
    backgroundColor: LOCATION_RESULTS_THEME_BG_COLOR,
  },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[2],
    height: LOCATION_RESULTS_OTHER_LOCATIONS_TITLE_HEIGHT,
    borderBottomWidth: 1,
    borderBottomColor: colors.GRAY,
  },
  titleText: { flexShrink: 1 },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing[2],
    height: LOCATION_RESULTS_TOGGLE_BTN_HEIGHT,
    borderTopLeftRadius: LOCATION_RESULTS_BORDER_RADIUS,
    borderTopRightRadius: LOCATION_RESULTS_BORDER_RADIUS,
    borderBottomWidth: 1,
    borderBottomColor: colors.LIGHT,
    backgroundColor: LOCATION_RESULTS_THEME_BG_COLOR,
  },
  pressed: { opacity: 0.6 },
});
