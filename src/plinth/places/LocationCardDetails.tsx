/*
 * Renders the lines under a place's name: the distance and address, then the opening hours, a free
 * message and the notice that the place is closed. `acceptingOrders` chooses between the hours and
 * the notice, while the message doesn't depend on it.
 */
import { StyleSheet } from 'react-native';

import { BodyText } from '../text/BodyText';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { type City, getCityLine } from './getCityLine';
import { maskedInReplay } from './maskedInReplay';

export type LocationCardDetailsProps = City & {
  address?: string;
  /** In miles. */
  distance?: number;
  /** Not shown while the place is closed. */
  storeHours?: string;
  flexMessage?: string;
  acceptingOrders: boolean;
  /**
   * Left out while orders are accepted, even if it is set.
   */
  notAcceptingOrdersReason?: string;
};

/** What stands under the name of a place. */
export function LocationCardDetails({
  address = '',
  distance,
  storeHours,
  flexMessage,
  acceptingOrders,
  notAcceptingOrdersReason,
  ...city
}: LocationCardDetailsProps) {
  // Whole numbers lose their decimal: 3.02 becomes 30.2, then 30, then "3 miles · ". A distance of
  // 0 is treated like a missing one.
  const distanceText = distance ? `${Math.round(distance * 10) / 10} miles · ` : '';
  // Street and city share one text element, so the masking props cover both.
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

const styles = StyleSheet.create({
  quiet: { color: COLORS.NEUTRAL_2 },
  apart: { marginTop: SIZES[1] },
  warning: { color: COLORS.CAUTION },
});
