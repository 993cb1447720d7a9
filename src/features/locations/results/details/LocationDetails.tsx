import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import type { LocationResult } from '@/domain/locations/LocationResult';
import { CloudinaryImage } from '@/plinth/images';
import { TextLink } from '@/plinth/links';
import { TagAlert } from '@/plinth/tags';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { getCityLine } from '../card/getCityLine';
import { LocationResultCardCTAs } from './LocationResultCardCTAs';
import { messages } from './messages';

/** What the details dialog tells of a location. */
export function LocationDetails({ location }: { location: LocationResult }) {
  const { name, address, isDelivery, isOutpost, acceptingOrders = true, notAcceptingOrdersReason } = location;
  const { sanitaryGradeUrl, sanitaryGradeDisplayText } = location;
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const { isXS } = useResponsive().currentBreakpoint;
  const size = match([2, 3] as const);
  const facts = [getCityLine(location), location.storeHours, location.estimatedDeliveryTime, location.flexMessage];
  const grade = !isDelivery && !isOutpost && sanitaryGradeUrl && sanitaryGradeDisplayText && (
    <TextLink sizeMatch={['16']} href={sanitaryGradeUrl}>
      {sanitaryGradeDisplayText}
    </TextLink>
  );

  return (
    <>
      {location.imageUrl && !isOutpost && (
        <CloudinaryImage
          baseUrl={location.imageUrl}
          config={PHOTO}
          alt={name}
          contentFit="cover"
          style={styles.photo}
        />
      )}
      <View style={[styles.facts, { gap: match([theme.spacing[2], 2]) }]}>
        <BodyText size={match([1, 2] as const)} bold role="heading" aria-level={2}>
          {name}
        </BodyText>
        {!acceptingOrders && (
          <>
            <BodyText size={size} style={styles.closed}>
              {formatMessage(messages.closed)}
            </BodyText>
            {notAcceptingOrdersReason && <TagAlert palette="caution">{notAcceptingOrdersReason}</TagAlert>}
          </>
        )}
        <BodyText>{address}</BodyText>
        {facts.map(
          (fact) =>
            fact && (
              <BodyText key={fact} size={size}>
                {fact}
              </BodyText>
            ),
        )}
        {isXS && grade}
      </View>
      {isXS ? <LocationResultCardCTAs location={location} /> : grade}
    </>
  );
}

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
});
