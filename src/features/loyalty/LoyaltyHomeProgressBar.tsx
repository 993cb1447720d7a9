import { useState } from 'react';
import { useIntl } from 'react-intl';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { A11Y_SELECTORS, type A11ySelectorResult, getA11ySelector } from '@/common/accessibility/a11ySelectors';
import type { PointsReward } from '@/domain/loyalty/loyaltyProfile';
import { getFillWidth, getLadderPercentage } from '@/domain/loyalty/rewardsLadder';
import { Container } from '@/plinth/container';
import { IllusEmpty_2 } from '@/plinth/illustrations';
import { FallbackImage } from '@/plinth/images';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

interface Points {
  availablePoints: number;
  /** The available points plus those that are on their way. */
  totalPoints: number;
  /** Cheapest first. */
  pointsRewards: readonly PointsReward[];
}

interface LoyaltyHomeProgressBarProps extends Points {
  palette: 'dark' | 'light';
  /** The space at the sides, in px. */
  customSpacing?: number;
  /** The style of the bar's track, and of everything on it. */
  barStyle?: StyleProp<ViewStyle>;
  size?: 'medium' | 'large';
  /** Makes the column for 0 points half as wide. */
  compact?: boolean;
  /** Labels only the first and the last step. */
  onlyTerminalDots?: boolean;
  isAnimated?: boolean;
  dataSet?: A11ySelectorResult['props']['dataSet'];
}

const DEFAULT_TOP_PRICE = 2500;

/** Shows the customer's points on the way to the rewards. Points that are on their way appear behind them, paler. */
export function LoyaltyHomeProgressBar({
  availablePoints,
  totalPoints,
  pointsRewards,
  palette,
  customSpacing,
  barStyle,
  size = 'medium',
  compact = false,
  onlyTerminalDots = false,
  isAnimated = true,
  dataSet,
}: LoyaltyHomeProgressBarProps) {
  const { formatMessage } = useIntl();
  const { match, currentBreakpoint } = useResponsive();
  const [width, setWidth] = useState(0);
  const { availableBarStyle, pendingBarStyle } = useLoyaltyHomeProgressBarAnimation({
    progressBarWidth: width,
    availablePoints,
    totalPoints,
    pointsRewards,
    isAnimated,
  });
  const progress = getLadderPercentage(availablePoints, pointsRewards);
  const thickness = match([theme.spacing[4], theme.spacing[10]]);
  const bar = [{ height: thickness, borderRadius: thickness }, barStyle];
  const colors = barColors[palette];
  const terminalLabel = !currentBreakpoint.isXS && terminalLabels[palette];
  const topPrice = pointsRewards.at(-1)?.points || DEFAULT_TOP_PRICE;

  return (
    <Container
      {...(dataSet && { dataSet })}
      accessible
      role="progressbar"
      aria-label={formatMessage(
        { id: 'Kw5BDZ', defaultMessage: 'Loyalty reward progress bar: {progress}%' },
        { progress },
      )}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.min(100, progress)}
      customSpacing={customSpacing ?? match([theme.spacing[6], theme.spacing[10], theme.spacing[30]])}
    >
      <View
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={[bar, { backgroundColor: colors.track }]}
      >
        <Animated.View style={[styles.fill, bar, { backgroundColor: colors.pending }, pendingBarStyle]} />
        <Animated.View style={[styles.fill, bar, { backgroundColor: colors.available }, availableBarStyle]} />
        <View style={[styles.fill, bar, styles.outline, { width, opacity: width > 0 ? 1 : 0 }]} />
      </View>
      {onlyTerminalDots ? (
        <View style={styles.ends}>
          {[0, topPrice].map((price) => (
            <View key={price} {...getA11ySelector(A11Y_SELECTORS.LOYALTY.REWARDS_BAR.ITEM).props}>
              <BodyText sizeMatch={['12', '18']} style={[markColors[palette].text, terminalLabel]}>
                {String(price)}
              </BodyText>
            </View>
          ))}
        </View>
      ) : (
        <View style={styles.marks}>
          <LoyaltyHomeProgressBarMilestone {...{ availablePoints, palette, size }} isFluid={!compact} />
          {pointsRewards.map((pointsReward, index) => (
            <LoyaltyHomeProgressBarMilestone
              key={pointsReward.id}
              {...{ availablePoints, pointsReward, palette, size, index }}
            />
          ))}
        </View>
      )}
    </Container>
  );
}

export const PROGRESS_BAR_ANIMATION = { duration: 1200, easing: Easing.bezier(0.5, 0.5, 0.25, 1) };

interface BarAnimation extends Points {
  progressBarWidth: number;
  isAnimated: boolean;
}

/** Both fills grow to their ends, one after the other. The fill for points that are on their way goes on pulsing. */
export function useLoyaltyHomeProgressBarAnimation({
  progressBarWidth,
  availablePoints,
  totalPoints,
  pointsRewards,
  isAnimated,
}: BarAnimation) {
  const availableWidth = getFillWidth(availablePoints, pointsRewards, progressBarWidth);
  const pendingWidth = getFillWidth(totalPoints, pointsRewards, progressBarWidth);
  const availableBarStyle = useAnimatedStyle(() => ({
    width: isAnimated ? withTiming(availableWidth, PROGRESS_BAR_ANIMATION) : availableWidth,
    // Even a few points must be visible.
    minWidth: availablePoints > 0 ? '3%' : 0,
  }));
  const pendingBarStyle = useAnimatedStyle(() => {
    if (!isAnimated) return { width: pendingWidth, opacity: 1 };
    const pulse = withSequence(withTiming(0.5, { duration: 1800 }), withTiming(1, { duration: 1200 }));
    return {
      width: withDelay(PROGRESS_BAR_ANIMATION.duration, withTiming(pendingWidth, PROGRESS_BAR_ANIMATION)),
      opacity: withRepeat(pulse, -1, true),
    };
  });
  return { availableBarStyle, pendingBarStyle };
}

interface MilestoneProps extends Pick<LoyaltyHomeProgressBarProps, 'availablePoints' | 'size'> {
  /** The color of the marks. White is for dark backgrounds. */
  palette: keyof typeof markColors;
  /** Without a reward, the mark stands for 0 points. */
  pointsReward?: PointsReward;
  isFluid?: boolean;
  index?: number;
}

const pictureConfig = [{ crop: 'crop', height: 0.6, width: 0.6 }, { width: 100 }] as const;

/** A step of the ladder: a dot on the bar, the price below it and, where there is room, the reward's name. */
export function LoyaltyHomeProgressBarMilestone({
  availablePoints,
  pointsReward,
  palette,
  size,
  isFluid = true,
  index,
}: MilestoneProps) {
  const { formatMessage } = useIntl();
  const { match, currentBreakpoint } = useResponsive();
  const { name, assetUrl, points } = pointsReward ?? {};
  const price = points ?? 0;
  const isReached = availablePoints > 0 && availablePoints >= price;
  const colors = markColors[palette];
  const isMedium = size === 'medium';
  const reward = !isReached && styles.ahead;
  return (
    <View
      {...getA11ySelector(A11Y_SELECTORS.LOYALTY.REWARDS_BAR.ITEM, { index }).props}
      style={[isFluid ? styles.fluid : styles.compact, { marginTop: match([-theme.spacing[3], -theme.spacing[6]]) }]}
    >
      <View
        style={[
          currentBreakpoint.isXS ? styles.smallDot : styles.dot,
          { backgroundColor: isReached ? colors.reached : colors.ahead },
        ]}
      />
      <View style={[styles.label, { paddingTop: match([theme.spacing[3], theme.spacing[6]]) }]}>
        <BodyText sizeMatch={isMedium ? ['12', '18'] : ['22']} style={colors.text}>
          {String(price)}
        </BodyText>
        {!currentBreakpoint.isXS && price > 0 && assetUrl ? (
          <FallbackImage
            baseUrl={assetUrl}
            defaultImage={IllusEmpty_2}
            cloudinaryConfig={pictureConfig}
            resizeMode="contain"
            alt={formatMessage(
              { id: 'bjEHhy', defaultMessage: 'Reward milestone, {points} points' },
              { points: String(price) },
            )}
            style={[styles.picture, reward]}
          />
        ) : null}
        {!currentBreakpoint.isXS && name ? (
          <BodyText
            sizeMatch={isMedium ? ['18', '18', '22'] : ['20']}
            numberOfLines={3}
            style={[colors.text, styles.name, reward]}
          >
            {name}
          </BodyText>
        ) : null}
      </View>
    </View>
  );
}

const { colors: COLORS, spacing } = theme;

const barColors = {
  light: { track: COLORS.OPACITY.DARK_KALE.LIGHTEST, pending: COLORS.AVOCADO, available: COLORS.DARK_BASIL },
  dark: { track: COLORS.OPACITY.KHAKI.LIGHTEST, pending: COLORS.OPACITY.KHAKI.DARK, available: COLORS.WHITE },
} as const;

const markColors = {
  light: { ahead: COLORS.OPACITY.KALE.LIGHT, reached: COLORS.WHITE, text: { color: COLORS.TEXT_COLOR } },
  dark: { ahead: COLORS.KALE, reached: COLORS.KALE, text: { color: COLORS.CREAM } },
  white: { ahead: COLORS.WHITE, reached: COLORS.WHITE, text: { color: COLORS.WHITE } },
} as const;

const terminalLabels = {
  light: { color: COLORS.KALE, fontWeight: '700' },
  dark: { color: COLORS.WHITE, fontWeight: '700' },
} as const satisfies Record<string, TextStyle>;

const styles = StyleSheet.create({
  fill: { position: 'absolute', top: 0, left: 0 },
  outline: { borderWidth: 1, borderColor: COLORS.CREAM },
  ends: { flexDirection: 'row', justifyContent: 'space-between', marginTop: spacing[1], paddingHorizontal: spacing[1] },
  marks: { flexDirection: 'row', gap: spacing[3] },
  fluid: { flex: 1, alignItems: 'center' },
  compact: { flex: 0.5, alignItems: 'flex-start', paddingHorizontal: spacing[3] },
  smallDot: { width: 4, height: 4, marginTop: 2, borderRadius: 4 },
  dot: { width: 10, height: 10, borderRadius: 10 },
  label: { alignItems: 'center', gap: spacing[2] },
  picture: { width: 100, maxWidth: '100%', height: 80 },
  name: { textAlign: 'center' },
  ahead: { opacity: 0.6 },
});
