import { type ReactNode, useState } from 'react';
import { type IntlShape, useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { getInlineRole, webOnlyProps, webOnlyStyles } from '@/device/platform/platform';
import { isWantedTimeTomorrow, type WantedTime } from '@/domain/bag/wantedTimes';
import { Button } from '@/plinth/buttons';
import { CustomNavigationHeader } from '@/plinth/headers';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { getTimeParts } from './wantedTimeTexts';

interface BagBarProps {
  /** The bag's scroll position. */
  scrollOffsetSV?: SharedValue<number>;
  /** The button to the menu, on the left. */
  menuCta?: ReactNode;
  /** The content below the title. */
  children?: ReactNode;
  /** Closes the bag. Without this, there is no close button. */
  onClose?: () => void;
}

/** The bar at the top of all the bag's pages. It has a close button, except while a payment is under way. */
export function BagBar({ scrollOffsetSV, menuCta, children, onClose }: BagBarProps) {
  const { formatMessage } = useIntl();
  return (
    // The bar itself is transparent at first, so this ground keeps the scrolled content from showing behind its text.
    <View style={styles.ground}>
      <CustomNavigationHeader.Container
        palette="cream"
        safeAreaEdges={['top']}
        buttonSize={theme.spacing[16]}
        scrollOffsetSV={scrollOffsetSV}
      >
        {menuCta && <CustomNavigationHeader.Item.Left>{menuCta}</CustomNavigationHeader.Item.Left>}
        <View style={styles.title}>
          <BodyText role="heading" aria-level={1} sizeMatch={['16']} bold maxFontSizeMultiplier={1.4}>
            {formatMessage({ id: '2tfMZ0', defaultMessage: 'Your bag' })}
          </BodyText>
          {children && <ScrolledInfo scrollOffsetSV={scrollOffsetSV}>{children}</ScrolledInfo>}
        </View>
        {onClose && (
          <CustomNavigationHeader.Button.Right
            name="IconClose"
            accessibilityLabel={formatMessage({ id: '7uFbwb', defaultMessage: 'Close Bag' })}
            onPress={() => onClose()}
          />
        )}
      </CustomNavigationHeader.Container>
    </View>
  );
}

/** The scroll positions in px between which the sentence disappears under the bar. */
const SENTENCE_LEAVES = [40, 100] as const;
const INFO_HEIGHT = 24;

/** The short sentence for the bar. Until the long one has scrolled away, it is hidden from screen readers, too. */
function ScrolledInfo({ scrollOffsetSV, children }: Pick<BagBarProps, 'scrollOffsetSV' | 'children'>) {
  const [isShown, setIsShown] = useState(false);
  useAnimatedReaction(
    () => (scrollOffsetSV?.get() ?? 0) > (SENTENCE_LEAVES[0] + SENTENCE_LEAVES[1]) / 2,
    (isLegible, wasLegible) => {
      if (isLegible !== wasLegible) scheduleOnRN(setIsShown, isLegible);
    },
  );
  const style = useAnimatedStyle(() => {
    const share = interpolate(scrollOffsetSV?.get() ?? 0, SENTENCE_LEAVES, [0, 1], 'clamp');
    return { height: share * INFO_HEIGHT, opacity: share };
  });
  return (
    <Animated.View aria-hidden={!isShown} style={[styles.scrolledInfo, style]}>
      {children}
    </Animated.View>
  );
}

interface BagViewMenuCtaProps {
  cta: string;
  a11yLabel: string;
  isDisabled: boolean;
  onPress: () => void;
}

export function BagViewMenuCta({ cta, a11yLabel, isDisabled, onPress }: BagViewMenuCtaProps) {
  return (
    <Button
      palette="muted"
      disabled={isDisabled}
      accessibilityLabel={a11yLabel}
      onPress={() => onPress()}
      style={styles.menu}
    >
      {cta}
    </Button>
  );
}

interface BagHeaderLinkProps {
  children: ReactNode;
  /** Keeps the keyboard's focus off this link, because the same link comes again below. */
  nonFocusable?: boolean;
  accessibilityRole?: 'button' | 'link';
  accessibilityLabel: string;
  onPress: () => void;
}

/** A word of the sentence that the guest can press to change it. */
export function BagHeaderLink({
  children,
  nonFocusable = false,
  accessibilityRole = 'button',
  accessibilityLabel,
  onPress,
}: BagHeaderLinkProps) {
  return (
    <Text
      accessibilityRole={getInlineRole(accessibilityRole)}
      accessibilityLabel={accessibilityLabel}
      // In a browser, only a link with an address can be pressed by keyboard.
      {...webOnlyProps({ href: '#', ...(nonFocusable && { tabIndex: -1 }) })}
      onPress={(event) => {
        event.preventDefault();
        onPress();
      }}
      style={styles.link}
    >
      {children}
    </Text>
  );
}

const connectors = {
  pickup: { id: 'BE8UmC', defaultMessage: 'from' },
  delivery: { id: '9MkWN9', defaultMessage: 'to' },
  outpost: { id: 'Qv/ez7', defaultMessage: 'at' },
} as const;

const formatConnector = ({ formatMessage }: IntlShape, orderChannel: string) =>
  formatMessage(connectors[orderChannel === 'delivery' || orderChannel === 'outpost' ? orderChannel : 'pickup']);

interface Place {
  orderChannel: string;
  locationName: string;
  requestChannelOrLocationChange: () => void;
  requestDeliveryPreferencesChange: () => void;
}

type LinkManners = Pick<BagHeaderLinkProps, 'nonFocusable' | 'accessibilityRole'>;

function BagChannelHeader({ orderChannel, requestChannelOrLocationChange, ...manners }: Place & LinkManners) {
  const { formatMessage } = useIntl();
  const label = { id: 'grCk9a', defaultMessage: 'Change channel: {channel}' };
  return (
    <BagHeaderLink
      nonFocusable={manners.nonFocusable}
      accessibilityRole={manners.accessibilityRole}
      accessibilityLabel={formatMessage(label, { channel: orderChannel })}
      onPress={requestChannelOrLocationChange}
    >
      {orderChannel.charAt(0).toUpperCase() + orderChannel.slice(1)}
    </BagHeaderLink>
  );
}

function BagLocationHeader({
  orderChannel,
  locationName,
  nonFocusable,
  accessibilityRole,
  ...place
}: Place & LinkManners) {
  const { formatMessage } = useIntl();
  const label = { id: 'zxY0pe', defaultMessage: 'Change location: {location}' };
  return (
    <BagHeaderLink
      nonFocusable={nonFocusable}
      accessibilityRole={accessibilityRole}
      accessibilityLabel={formatMessage(label, { location: locationName })}
      onPress={
        orderChannel === 'delivery' ? place.requestDeliveryPreferencesChange : place.requestChannelOrLocationChange
      }
    >
      {locationName}
    </BagHeaderLink>
  );
}

/** The short form of the sentence, for the bar that stays when the sentence has scrolled away. */
export function BagChannelAndLocationInfo(place: Place) {
  const intl = useIntl();
  const manners = { nonFocusable: true, accessibilityRole: 'link' } as const;
  const look = { sizeMatch: ['16'], numberOfLines: 1, maxFontSizeMultiplier: 1.4 } as const;
  return (
    <View style={styles.info}>
      {place.orderChannel !== 'outpost' && (
        <BodyText {...look}>
          <BagChannelHeader {...place} {...manners} /> {formatConnector(intl, place.orderChannel)}
        </BodyText>
      )}
      <BodyText {...look}>
        <BagLocationHeader {...place} {...manners} />
      </BodyText>
    </View>
  );
}

interface BagHeaderSentenceProps extends Place {
  wantedTime?: WantedTime;
  /** The restaurant's hours from UTC. Without them, the phone's clock counts. */
  utcOffset?: number;
  requestTimeChange: () => void;
}

/** A place's name with more letters than this gets a smaller font. On small phones, the limit is lower. */
const LONG_NAME = 24;
const LONG_NAME_ON_SMALL_PHONE = 12;

/** The width in px. */
const SMALL_PHONE = 390;

/** The sentence "Pickup at 12:40PM from Hudson Square". Each part can be pressed to change it. */
export function BagHeaderSentence({ wantedTime, utcOffset, requestTimeChange, ...place }: BagHeaderSentenceProps) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const { props } = useA11ySelector('bag.header');
  const { state, time, day } = getTimeParts(wantedTime, utcOffset);
  const isSmallPhone = useResponsive().screenDimensions.width < SMALL_PHONE;
  const longName = isSmallPhone ? LONG_NAME_ON_SMALL_PHONE : LONG_NAME;

  const connector = formatMessage(
    { id: 'A88qob', defaultMessage: '{state, select, today {at} future {on} other {}}' },
    { state },
  );
  const timeText = formatMessage(
    { id: 'yebT62', defaultMessage: '{state, select, future {{day}, {time}} other {{time}}}' },
    { state, day: day ?? '', time: time ?? formatMessage({ id: 'm3mitt', defaultMessage: 'soon' }) },
  );

  return (
    <View {...props} style={styles.header}>
      <DisplayText
        sizeMatch={[place.locationName.length > longName ? '24' : '32']}
        numberOfLines={4}
        style={styles.sentence}
      >
        <BagChannelHeader {...place} /> {connector}
        {/* At the end of a line, Firefox gives a usual space before a button no width. */}
        {connector ? '\u00a0' : ''}
        <BagHeaderLink
          accessibilityLabel={`${formatMessage({ id: 'qC9M1B', defaultMessage: 'Change order time' })}: ${timeText}`}
          onPress={requestTimeChange}
        >
          {timeText}
        </BagHeaderLink>
        {isWantedTimeTomorrow(wantedTime, utcOffset) ? ' ' : '\n'}
        {formatConnector(intl, place.orderChannel)} <BagLocationHeader {...place} />
      </DisplayText>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: theme.colors.CREAM },
  title: { flex: 1, alignItems: 'center' },
  // A long name ends in dots before it reaches the buttons.
  scrolledInfo: { maxWidth: '100%', overflow: 'hidden' },
  menu: { paddingHorizontal: theme.spacing[4] },
  // Where both don't fit into one line, the place stays in sight, and the channel goes out at the top.
  info: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-end',
    justifyContent: 'center',
    gap: theme.spacing[1],
    height: INFO_HEIGHT,
  },
  link: { color: theme.colors.SPINACH, textDecorationLine: 'underline' },
  header: { width: '100%', alignItems: 'flex-start', gap: theme.spacing[2] },
  sentence: {
    width: '100%',
    // A text with a limit of lines is cut off at its edge, and the tail of a "q" reaches beyond its line.
    marginBottom: -theme.spacing[1],
    paddingBottom: theme.spacing[1],
    // Where a line breaks after a button, Chrome would begin the next one with the space between them.
    ...webOnlyStyles({ whiteSpace: 'pre-line' }),
  },
});
