/*
 * Draws the card of a place: an optional photo, a row with the name, and the details below it.
 * With `onCardPress`, a button without content is laid over the card as a sibling of these parts,
 * and its ref feeds the hover and focus state that underlines the name. The name row lies above
 * that button but lets presses on the name fall through, while the info button in the row takes
 * its own. Props that the card doesn't use itself go on to the details.
 */
import { type Ref, useRef } from 'react';
import {
  type HostInstance,
  type LayoutChangeEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { getBrowserElement } from '@/device/platform/platform';

import { IconLink } from '../icons/IconLink';
import IllusEmpty_2 from '../illustrations/pictures/Illus-Empty_2.png';
import { FallbackImage } from '../images/FallbackImage';
import { Image, type ImageProps } from '../images/Image';
import type { ImageSource } from '../images/ImageSource';
import { LoadingDots } from '../motion/LoadingDots';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { usePressableState } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { type City, getCityLine, maskedInReplay } from './placeTexts';

export type LocationCardProps = LocationCardDetailsProps & {
  /**
   * Handed back by the layout, info and press callbacks, as an empty string when it is missing.
   */
  id?: string;
  restaurantSlug?: string;
  name?: string;
  /** An outpost has no photo. */
  isOutpost?: boolean;
  /**
   * Adds moving dots after the name. It doesn't stop the card from being pressed.
   */
  isLoading?: boolean;
  imageUrl?: ImageSource;
  imageStyle?: LocationCardPhotoProps['style'];
  containerStyle?: StyleProp<ViewStyle>;
  /** Makes the card a button. A place without a slug can't be chosen. */
  onCardPress?: (place: { restaurantId: string; restaurantSlug: string; restaurantName: string }) => void;
  /**
   * Without `onCardPress` there is no button to focus, so then only an accessibility tap calls
   * this.
   */
  onCardFocus?: (restaurantSlug: string) => void;
  /**
   * Gets the id with the event, so one handler can serve a list of cards.
   */
  onCardLayout?: (event: LayoutChangeEvent, id: string) => void;
  onInfoPress?: (id: string) => void;
};

/** A restaurant, an outpost or the address of a delivery. */
export function LocationCard({
  id = '',
  restaurantSlug = '',
  name = '',
  isOutpost = false,
  isLoading = false,
  imageUrl,
  imageStyle,
  containerStyle,
  onCardPress,
  onCardFocus,
  onCardLayout,
  onInfoPress,
  ...details
}: LocationCardProps) {
  // Stays null without `onCardPress`, because the press target is then not rendered.
  const target = useRef<HostInstance>(null);
  const { isHovered, isFocused } = usePressableState(target);
  // Goes to the press target if there is one and otherwise to the outer view, so one element of
  // the card carries it.
  const testID = `location-card-container-${restaurantSlug}`;
  const press = () => {
    if (restaurantSlug) onCardPress?.({ restaurantId: id, restaurantSlug, restaurantName: name });
  };
  // The order of the children gives the layout from top to bottom. The press target is positioned
  // absolutely and takes no room in it, so adding `onCardPress` doesn't move the other parts.
  return (
    <View
      testID={onCardPress ? undefined : testID}
      onLayout={(event) => onCardLayout?.(event, id)}
      onAccessibilityTap={() => onCardFocus?.(restaurantSlug)}
      style={containerStyle}
    >
      {onCardPress && (
        <LocationCardPressTarget
          ref={target}
          testID={testID}
          accessibilityLabel={name}
          onPress={press}
          onVisit={() => onCardFocus?.(restaurantSlug)}
        />
      )}
      {imageUrl && !isOutpost ? <LocationCardPhoto source={imageUrl} style={imageStyle} /> : null}
      <View style={[styles.nameRow, onCardPress && styles.overTarget]}>
        <View style={[styles.name, onInfoPress && styles.nameBesideInfo, onCardPress && styles.letsPressesThrough]}>
          <BodyText
            size={3}
            bold
            underline={isHovered || isFocused}
            role="heading"
            aria-level={3}
            style={styles.nameText}
          >
            {name}
          </BodyText>
          {isLoading && (
            <View style={styles.dots}>
              <LoadingDots color={COLORS.DARK_KALE} />
            </View>
          )}
        </View>
        {onInfoPress && (
          <IconLink
            name="IconInfo"
            testID={`info-icon-${id}`}
            accessibilityLabel={`About ${name}`}
            onPress={() => onInfoPress(id)}
          />
        )}
      </View>
      <LocationCardDetails {...details} />
    </View>
  );
}

type LocationCardPhotoProps = {
  /** An address belongs to a photo, which is cropped. Any other source is an illustration, which is shown whole. */
  source: ImageSource;
  style?: ImageProps['style'];
};

function LocationCardPhoto({ source, style }: LocationCardPhotoProps) {
  const height = useResponsive().match([150, 200]);
  // The caller's style comes last, so it can replace the height, width, margin or radius set here.
  // The empty `alt` marks the picture as decoration, since the name is already there as text.
  const props = { alt: '', testID: 'location-card-image', style: [styles.photo, { height }, style] };
  // Past this check the source is known to be a string, which is what `baseUrl` is given.
  if (typeof source !== 'string') return <Image source={source} contentFit="contain" {...props} />;
  return (
    <FallbackImage
      baseUrl={source}
      defaultImage={IllusEmpty_2}
      contentFit="cover"
      cloudinaryConfig={{ width: 350 }}
      {...props}
    />
  );
}

type LocationCardPressTargetProps = {
  ref: Ref<HostInstance>;
  testID: string;
  accessibilityLabel?: string;
  onPress: () => void;
  /** Called when the card gets the focus without a press. */
  onVisit: () => void;
};

/** Whether the focus came without a press. That is always so on a phone; a browser marks a focus by keyboard. */
function checkIfVisited(element: unknown): boolean {
  // The `??` matters: a focus by mouse makes `matches` return false, and that answer must stand.
  // Only a missing element, as on a phone, turns into true; `||` would report the mouse press as a
  // visit too.
  return getBrowserElement(element)?.matches(':focus-visible') ?? true;
}

/** The button that covers the card. The card's info button can't be inside another button. */
function LocationCardPressTarget({ onVisit, ...props }: LocationCardPressTargetProps) {
  // The ref, the label and `onPress` arrive through the spread. The role, the focus handler and
  // the style follow it, so props can't replace them.
  return (
    <Pressable
      {...props}
      accessibilityRole="button"
      onFocus={({ currentTarget }) => {
        if (checkIfVisited(currentTarget)) onVisit();
      }}
      style={({ pressed }) => [styles.target, focusRing, pressed && styles.pressed]}
    />
  );
}

type LocationCardDetailsProps = City & {
  address?: string;
  /** In miles. */
  distance?: number;
  /** Hidden while the place is closed. */
  storeHours?: string;
  /**
   * Shown whether the place is open or closed.
   */
  flexMessage?: string;
  acceptingOrders: boolean;
  /**
   * Has an effect only while `acceptingOrders` is false, where it stands below the word "Closed".
   */
  notAcceptingOrdersReason?: string;
};

/** The details below a place's name. */
function LocationCardDetails({
  address = '',
  distance,
  storeHours,
  flexMessage,
  acceptingOrders,
  notAcceptingOrdersReason,
  ...city
}: LocationCardDetailsProps) {
  // Rounds to one decimal: 2.345 becomes 23.45, then 23, then "2.3 miles · ". Both 0 and a missing
  // distance give no prefix.
  const distanceText = distance ? `${Math.round(distance * 10) / 10} miles · ` : '';
  // The optional texts use a ternary with null because `&&` would hand on an empty string, and
  // React Native doesn't take bare strings outside a text element.
  return (
    <>
      <BodyText size={4} testID="location-card-address" {...maskedInReplay} style={styles.quiet}>
        {`${distanceText}${address}\n${getCityLine(city)}`}
      </BodyText>
      {acceptingOrders && storeHours ? (
        <BodyText size={4} style={styles.quiet}>
          {storeHours}
        </BodyText>
      ) : null}
      {flexMessage ? (
        <BodyText size={4} style={styles.apart}>
          {flexMessage}
        </BodyText>
      ) : null}
      {!acceptingOrders && (
        <>
          <BodyText size={4} style={[styles.warning, styles.apart]}>
            Closed
          </BodyText>
          {notAcceptingOrdersReason ? (
            <BodyText size={4} style={styles.warning}>
              {notAcceptingOrdersReason}
            </BodyText>
          ) : null}
        </>
      )}
    </>
  );
}

/**
 * The stacking depends on three styles together. `target` at 1 covers the photo and the details,
 * `overTarget` at 2 lifts the name row above it, and `box-none` keeps the row's empty space from
 * catching presses while its children still can. `letsPressesThrough` then takes the name out as
 * well, so a press on it lands on the target. `nameBesideInfo` leaves a tenth of the row for the
 * info button, which would otherwise wrap below a long name.
 */
const styles = StyleSheet.create({
  nameRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  overTarget: { zIndex: 2, pointerEvents: 'box-none' },
  letsPressesThrough: { pointerEvents: 'none' },
  name: { flexDirection: 'row', flexShrink: 1 },
  nameBesideInfo: { maxWidth: '90%' },
  nameText: { flexShrink: 1, color: COLORS.GREEN_1 },
  dots: { marginLeft: SIZES[2] },
  photo: { width: '100%', marginBottom: SIZES[2], borderRadius: RADIUS.medium },
  target: { ...StyleSheet.absoluteFill, zIndex: 1, borderRadius: RADIUS.medium },
  pressed: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
  quiet: { color: COLORS.NEUTRAL_2 },
  apart: { marginTop: SIZES[1] },
  warning: { color: COLORS.CAUTION },
});
