/*
 * Shows a placed order's channel, place, time and dishes for a last look, with a bar that fills
 * while the guest can still go back. The parent's config staggers the page: first the details fade
 * in, then the dishes, and with them the bar starts. Nothing is called when the bar is full; the
 * page leaves its cancellable state when the parent sets isLoading or isPostOrder. From then on
 * the delays are dropped, the footer text changes and loading dots replace the button. Days are
 * judged at the restaurant's offset when there is one.
 */
import { format } from 'date-fns/format';
import { type ReactNode, useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isToday, isTomorrow } from '@/common/dates/calendarDays';
import { getStoreTime } from '@/common/dates/ignoreTimezone';
import { capitalizeFirstLetter } from '@/common/text/text';
import { useSpokenChanges } from '@/device/useSpokenChanges';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { Button } from '@/plinth/buttons';
import { Icon, type IconName } from '@/plinth/icons';
import { IllusEmpty_2 } from '@/plinth/illustrations';
import { FallbackImage } from '@/plinth/images';
import { LoadingDots } from '@/plinth/loading';
import { FadeIn } from '@/plinth/modals/animated-dialog';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { useIsScreenLow } from '@/plinth/theme/useIsScreenLow';

import { getTime } from '../wantedTimeTexts';

/** All values are in ms. */
interface PlaybackConfig {
  /**
   * Despite its name, this is the wait before the details fade in. The fade itself takes FADE_MS.
   */
  playbackHeaderFadeDuration: number;
  /**
   * This is added to the header's time to get the start of the dishes and of the bar.
   */
  playbackBodyFadeDuration: number;
  /**
   * The time the bar takes from empty to full, counted from its own start.
   */
  playbackTimerDuration: number;
}

interface PlaybackProduct {
  id: string;
  name: string;
  quantity: number;
  imageUrl?: string;
}

export interface BagOrderPlaybackProps {
  products: readonly PlaybackProduct[];
  /**
   * Without a wanted time, the page shows the store's time at which it was opened.
   */
  wantedTime?: Date;
  /** The restaurant's hours from UTC. Without them, the phone's clock counts. */
  utcOffset?: number;
  isWantedTimeAsap: boolean;
  /**
   * 'pickup' and 'delivery' have wordings of their own. Any other value is shown capitalised and
   * joined with "at".
   */
  orderChannel: string;
  locationName: string;
  orderPlaybackTitle: string;
  orderPlaybackFooterTitle: string;
  orderPlaybackFooterLoading: string;
  orderPlaybackFooterCta: string;
  orderPlaybackConfig: PlaybackConfig;
  /** Whether the order is being placed. The guest can't go back any more. */
  isLoading: boolean;
  /**
   * Like isLoading, this takes the back button away. It also replaces the turning hexagon by a
   * badge.
   */
  isPostOrder: boolean;
  goBack: () => void;
}

const FADE_MS = 300;

/** Shows the order once more before it is paid. The guest can still cancel until the bar is full. */
export function BagOrderPlayback({
  products,
  wantedTime,
  utcOffset,
  isWantedTimeAsap,
  orderChannel,
  locationName,
  orderPlaybackTitle,
  orderPlaybackFooterTitle,
  orderPlaybackFooterLoading,
  orderPlaybackFooterCta,
  orderPlaybackConfig,
  isLoading,
  isPostOrder,
  goBack,
}: BagOrderPlaybackProps) {
  const { formatMessage } = useIntl();
  const insets = useSafeAreaInsets();
  const isCompact = useIsCompact();
  const isLow = useIsScreenLow();
  const isPollingEnabled = useFeatureFlag('DEZO-4828-order-payment-state-polling-enabled');
  const { playbackHeaderFadeDuration, playbackBodyFadeDuration, playbackTimerDuration } = orderPlaybackConfig;

  // Either state ends the guest's choice, so the footer, the delays and the button all go by this
  // one value.
  const isOnItsWay = isLoading || isPostOrder;
  const footerText = isOnItsWay ? orderPlaybackFooterLoading : orderPlaybackFooterTitle;
  useSpokenChanges(footerText);
  const headerDelay = isOnItsWay ? 0 : playbackHeaderFadeDuration;
  // With a header time of 1000 and a body time of 500, the details fade in after 1000 ms, and the
  // dishes and the bar start after 1500 ms. A timer duration of 5000 then fills the bar at 6500
  // ms.
  const timerDelay = playbackHeaderFadeDuration + playbackBodyFadeDuration;
  // Portions are counted, not lines: 3 of one dish and 1 of another make 4 items.
  const count = products.reduce((sum, { quantity }) => sum + quantity, 0);

  return (
    <View
      style={[
        styles.page,
        isLow && styles.lowPage,
        { paddingTop: insets.top + theme.spacing[6], paddingBottom: insets.bottom },
      ]}
    >
      <View style={styles.title}>
        <BodyText role="heading" aria-level={2} sizeMatch={[isCompact ? '16' : '18']} style={styles.kale}>
          {orderPlaybackTitle}
        </BodyText>
        {isPostOrder ? (
          <Icon name="IconBadgeCheck" width={24} height={24} color={theme.colors.KALE} />
        ) : (
          <RotatingHexagon />
        )}
      </View>
      <View style={isLow ? styles.columns : styles.rows}>
        <FadeIn delay={headerDelay} duration={FADE_MS} style={[styles.details, isLow && styles.column]}>
          <OrderPlaybackLocation orderChannel={orderChannel} locationName={locationName} />
          <OrderPlaybackTime {...{ orderChannel, wantedTime, utcOffset, isWantedTimeAsap }} />
          <OrderPlaybackRow icon="IconOrderPlaybackItems">
            <View style={styles.count}>
              <Line>
                <Strong>{formatMessage({ id: 'v2aPHc', defaultMessage: 'Order details' })}</Strong>
              </Line>
              <BodyText sizeMatch={[isCompact ? '14' : '16']}>
                {count === 1
                  ? formatMessage({ id: 'x857Qv', defaultMessage: '1 Item' })
                  : formatMessage({ id: 'rco6z0', defaultMessage: '{count} Items' }, { count })}
              </BodyText>
            </View>
          </OrderPlaybackRow>
          <OrderPlaybackTimer
            delay={timerDelay}
            duration={playbackTimerDuration}
            skipAnimation={isOnItsWay && isPollingEnabled}
          />
        </FadeIn>
        <FadeIn delay={isOnItsWay ? 0 : timerDelay} duration={FADE_MS} style={styles.column}>
          <OrderPlaybackLineItems products={products} />
        </FadeIn>
      </View>
      <View style={[styles.footer, isLow && styles.lowFooter]}>
        <BodyText role="status" aria-live="polite" sizeMatch={['14']} style={styles.kale}>
          {footerText}
        </BodyText>
        <View style={styles.footerAction}>
          {isOnItsWay ? (
            <LoadingDots color={theme.colors.KALE} />
          ) : (
            <Button palette="kale" onPress={() => goBack()}>
              {orderPlaybackFooterCta}
            </Button>
          )}
        </View>
      </View>
    </View>
  );
}

/** Whether the fonts are smaller, since the window is not high. */
function useIsCompact(): boolean {
  const { minWidth, currentHeight } = useResponsive();
  const isLow = useIsScreenLow();
  // A low screen is compact at any width; otherwise both the width and the height condition must
  // hold.
  return isLow || (minWidth.isSM && currentHeight.isSM);
}

function RotatingHexagon() {
  const turn = useSharedValue(0);
  useEffect(() => {
    // The delay is inside the repetition, so each round waits 400 ms and then turns for 600 ms,
    // without end because of the -1. Every round starts again at 0 degrees, which can't be seen as
    // a jump since 360 degrees looks the same.
    turn.set(withRepeat(withDelay(400, withTiming(360, { duration: 600 })), -1));
  }, [turn]);
  const style = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.get()}deg` }] }));
  return (
    <Animated.View style={style}>
      <Icon name="IconOrderPlaybackHexagon" width={24} height={24} color={theme.colors.KALE} />
    </Animated.View>
  );
}

/**
 * The content takes the width beside the icon, so that a long name wraps instead of pushing past
 * the edge.
 */
function OrderPlaybackRow({ icon, children }: { icon: IconName; children: ReactNode }) {
  const size = useIsCompact() ? 16 : 24;
  return (
    <View style={styles.row}>
      <Icon name={icon} width={size} height={size} color={theme.colors.KALE} />
      <View style={styles.rowContent}>{children}</View>
    </View>
  );
}

function Line({ children }: { children: ReactNode }) {
  return (
    <DisplayText sizeMatch={[useIsCompact() ? '16' : '24']} style={styles.kale}>
      {children}
    </DisplayText>
  );
}

/**
 * It is nested in Line for the bold part of a sentence, so its sizes must stay equal to those of
 * Line.
 */
function Strong({ children }: { children: ReactNode }) {
  return (
    <DisplayText bold sizeMatch={[useIsCompact() ? '16' : '24']} style={styles.kale}>
      {children}
    </DisplayText>
  );
}

const connectors = {
  pickup: { id: 'uZPRcq', defaultMessage: 'from' },
  delivery: { id: 'JHZVDM', defaultMessage: 'to' },
  other: { id: 'Iec0Ta', defaultMessage: 'at' },
} as const;

function OrderPlaybackLocation({ orderChannel, locationName }: { orderChannel: string; locationName: string }) {
  const { formatMessage } = useIntl();
  // Limiting the channel to the known keys keeps the lookup from failing on others: 'outpost'
  // becomes 'other' and reads "Outpost at", while 'pickup' reads "Pickup from".
  const connector = orderChannel === 'pickup' || orderChannel === 'delivery' ? orderChannel : 'other';
  return (
    <OrderPlaybackRow icon="IconOrderPlaybackLocation">
      <Line>
        <Strong>{capitalizeFirstLetter(orderChannel)}</Strong> {formatMessage(connectors[connector])}
      </Line>
      <Line>
        <Strong>{locationName}</Strong>
      </Line>
    </OrderPlaybackRow>
  );
}

type OrderPlaybackTimeProps = Pick<
  BagOrderPlaybackProps,
  'orderChannel' | 'wantedTime' | 'utcOffset' | 'isWantedTimeAsap'
>;

/**
 * A delivery names a span of time, so it takes two lines with "between". Other channels fit the
 * day and one time into a single line with "at".
 */
function OrderPlaybackTime({ orderChannel, wantedTime, utcOffset, isWantedTimeAsap }: OrderPlaybackTimeProps) {
  const { formatMessage } = useIntl();
  // The initialiser runs once, so the fallback time stays put when the page renders again, for
  // example when loading starts.
  const [openedAt] = useState(() => getStoreTime(utcOffset));
  const date = wantedTime ?? openedAt;
  const day = useDate(date, utcOffset, isWantedTimeAsap);
  const time = getTime(date, orderChannel);
  return (
    <OrderPlaybackRow icon="IconOrderPlaybackTime">
      {orderChannel === 'delivery' ? (
        <>
          <Line>
            <Strong>{day}</Strong> {formatMessage({ id: 'A8Q6NP', defaultMessage: 'between' })}
          </Line>
          <Line>
            <Strong>{time}</Strong>
          </Line>
        </>
      ) : (
        <Line>
          <Strong>{day}</Strong> {formatMessage(connectors.other)} <Strong>{time}</Strong>
        </Line>
      )}
    </OrderPlaybackRow>
  );
}

/**
 * The day is checked before the ASAP flag, so ASAP can appear only for today. On 4 March, an ASAP
 * order for 12:31 the same day reads "ASAP", but one dated 5 March reads "Tomorrow" even with the
 * flag set.
 */
function useDate(date: Date, utcOffset: number | undefined, isWantedTimeAsap: boolean): string {
  const { formatMessage } = useIntl();
  if (isToday(date, utcOffset)) {
    return isWantedTimeAsap
      ? formatMessage({ id: 'DAiSKe', defaultMessage: 'ASAP' })
      : formatMessage({ id: '4VsoHP', defaultMessage: 'Today' });
  }
  // Any other day is given by its weekday name alone, such as "Friday" for 6 March 2026.
  return isTomorrow(date, utcOffset)
    ? formatMessage({ id: 'WpKaNY', defaultMessage: 'Tomorrow' })
    : format(date, 'EEEE');
}

interface OrderPlaybackTimerProps {
  /** Both times are in ms. */
  delay: number;
  duration: number;
  /** Shows the full bar at once. */
  skipAnimation: boolean;
}

/**
 * The bar is a full-width fill whose horizontal scale goes from 0 to 1. It grows to the right
 * because the fill's transform origin is at the left, and the track hides what sticks out.
 */
function OrderPlaybackTimer({ delay, duration, skipAnimation }: OrderPlaybackTimerProps) {
  const progress = useSharedValue(0);
  useEffect(() => {
    // The easing is slow at both ends, so the bar doesn't show the time evenly: after a quarter of
    // the duration it is at about 6 percent, after half of it at 50 percent.
    const filling = withDelay(delay, withTiming(1, { duration, easing: Easing.inOut(Easing.cubic) }));
    // The effect depends on plain numbers and a flag, so an ordinary new render doesn't restart
    // the bar. When skipAnimation turns true in the middle, the running animation is replaced and
    // the bar is full at once. Without the polling flag it keeps running after the order is on its
    // way.
    progress.set(skipAnimation ? 1 : filling);
  }, [delay, duration, skipAnimation, progress]);
  const fill = useAnimatedStyle(() => ({ transform: [{ scaleX: progress.get() }] }));
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, fill]} />
    </View>
  );
}

/**
 * The steps are in order: first a part is cut out, then it is brought to the width of 64 that
 * styles.picture has.
 */
const crop = [{ crop: 'crop', height: 0.6, width: 0.4 }, { width: 64 }] as const;

/** The scrolling list of dishes. While more of them follow, there is a shadow at the lower edge. */
function OrderPlaybackLineItems({ products }: Pick<BagOrderPlaybackProps, 'products'>) {
  // Both heights are 0 until the first measurement, so there is no shadow at the start. Five
  // dishes of height 80 make 400, which in a list 300 high brings up the shadow.
  const [height, setHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  return (
    <>
      <ScrollView
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        onContentSizeChange={(_width, newHeight) => setContentHeight(newHeight)}
      >
        {products.map(({ id, name, quantity, imageUrl }) => (
          <View key={id} style={styles.product}>
            <FallbackImage
              baseUrl={imageUrl}
              defaultImage={IllusEmpty_2}
              cloudinaryConfig={crop}
              alt=""
              resizeMode="contain"
              style={styles.picture}
            />
            <BodyText bold sizeMatch={['18']} numberOfLines={2} maxFontSizeMultiplier={1.2} style={styles.productName}>
              {quantity > 1 ? `${quantity}x ${name}` : name}
            </BodyText>
          </View>
        ))}
      </ScrollView>
      {contentHeight > height && <View style={styles.shadow} />}
    </>
  );
}

const { DARK_KALE } = theme.colors.OPACITY;

/**
 * The shadow's negative sides undo the page's padding, so that it spans the whole width, and it
 * lets touches through to the list beneath. The fixed height of footerAction keeps the footer from
 * jumping when the loading dots replace the button.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: theme.spacing[6], paddingHorizontal: theme.spacing[4] },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  kale: { color: theme.colors.KALE },
  rows: { flex: 1 },
  // On a turned phone, the dishes have their place beside the rest, and not what is left below it.
  columns: { flex: 1, flexDirection: 'row', gap: theme.spacing[6] },
  column: { flex: 1 },
  details: { gap: theme.spacing[4] },
  row: { flexDirection: 'row', gap: theme.spacing[4] },
  rowContent: { flex: 1 },
  count: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  track: { height: 4, overflow: 'hidden', backgroundColor: theme.colors.CUCUMBER },
  fill: { flex: 1, transformOrigin: 'left', backgroundColor: theme.colors.KALE },
  product: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4], height: 80 },
  picture: { width: 64, height: 64 },
  productName: { flex: 1 },
  shadow: {
    position: 'absolute',
    right: -theme.spacing[4],
    bottom: 0,
    left: -theme.spacing[4],
    height: 15,
    backgroundImage: `linear-gradient(${DARK_KALE.TRANSPARENT}, ${DARK_KALE.ALMOST_TRANSPARENT})`,
    pointerEvents: 'none',
  },
  footer: { alignItems: 'center', gap: theme.spacing[2], paddingBottom: theme.spacing[6] },
  lowPage: { gap: theme.spacing[4] },
  lowFooter: { flexDirection: 'row', justifyContent: 'center', gap: theme.spacing[4], paddingBottom: theme.spacing[4] },
  footerAction: { height: theme.spacing[10], justifyContent: 'center' },
});
