/*
 * Lays out the content of the details dialog: photo, name, whether orders are taken, address and a
 * few facts. Everything is read from the one location passed in, and a part whose value is missing
 * is left out. The size of the screen decides where the sanitary grade goes and whether the ways
 * to reach the location follow.
 */
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { capitalizeFirstLetter } from '@/common/text/capitalizeFirstLetter';
import type { LocationResult } from '@/domain/locations/LocationResult';
import { CloudinaryImage } from '@/plinth/images';
import { TextLink } from '@/plinth/links';
import { TagAlert } from '@/plinth/tags';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { getCityLine } from '../card/getCityLine';
import { messages as cardMessages } from '../card/messages';
import { LocationResultCardCTAs } from './LocationResultCardCTAs';

/** What the details dialog tells of a location. */
export function LocationDetails({ location }: { location: LocationResult }) {
  const { name, address, isDelivery, isOutpost, imageUrl, estimatedDeliveryTime: estimate } = location;
  // A location that leaves out acceptingOrders counts as open. Only an explicit false shows the
  // closed line and, with it, the reason.
  const { acceptingOrders = true, notAcceptingOrdersReason, sanitaryGradeUrl, sanitaryGradeDisplayText } = location;
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const { isXS } = useResponsive().currentBreakpoint;
  const size = match([2, 3] as const);
  const apart = { marginBottom: match([theme.spacing[2], 2]) };
  // The order here is the order on screen. Absent facts are filtered out so that they leave no
  // empty line with a margin: a delivery with an estimate of 25 and nothing else gives just "25
  // minutes". Each text also serves as its own React key below, so the texts must differ from each
  // other.
  const facts = [
    getCityLine(location),
    location.storeHours,
    estimate && formatMessage(cardMessages.estimate, { estimate }),
    location.flexMessage,
  ].filter(Boolean);
  // Shown only for a restaurant that is neither a delivery nor an outpost, and only with both a
  // link and a text for it.
  const grade = !isDelivery && !isOutpost && sanitaryGradeUrl && sanitaryGradeDisplayText && (
    <TextLink sizeMatch={['16']} href={sanitaryGradeUrl} style={styles.grade}>
      {sanitaryGradeDisplayText}
    </TextLink>
  );

  // On a phone the grade belongs to the facts, and the buttons come after it. On wider screens it
  // follows the facts, whose flexGrow takes up the free height and pushes it down.
  return (
    <>
      {imageUrl && !isOutpost && (
        <CloudinaryImage baseUrl={imageUrl} config={PHOTO} alt={name} contentFit="cover" style={styles.photo} />
      )}
      <View style={styles.facts}>
        {name && (
          <BodyText size={match([1, 2] as const)} bold role="heading" aria-level={2} style={apart}>
            {capitalizeFirstLetter(name)}
          </BodyText>
        )}
        {!acceptingOrders && (
          <BodyText size={size} style={[styles.closed, apart]}>
            {formatMessage(cardMessages.closed)}
          </BodyText>
        )}
        {!acceptingOrders && notAcceptingOrdersReason && (
          <View style={apart}>
            <TagAlert palette="caution">{notAcceptingOrdersReason}</TagAlert>
          </View>
        )}
        <BodyText size={size}>{address}</BodyText>
        {facts.map((fact) => (
          <BodyText key={fact} size={size} style={apart}>
            {fact}
          </BodyText>
        ))}
        {isXS && grade}
      </View>
      {isXS ? <LocationResultCardCTAs location={location} /> : grade}
    </>
  );
}

/**
 * Used both for the picture that is requested and for the box it fills, so the two stay equally
 * high.
 */
const PHOTO_HEIGHT = 200;
const PHOTO = { height: PHOTO_HEIGHT, crop: 'fill' } as const;

const styles = StyleSheet.create({
  photo: {
    width: '100%',
    height: PHOTO_HEIGHT,
    marginBottom: theme.spacing[4],
    borderRadius: theme.radius.medium,
    backgroundColor: theme.colors.OPACITY.QUINOA.DARKER,
  },
  facts: { flexGrow: 1 },
  closed: { color: theme.colors.CAUTION },
  grade: { marginTop: theme.spacing[2] },
});
