import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';
import type { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';
import { AddressOrder } from '@/plinth/places';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import type { OrderChannel } from './data/orderFacts';

const titles = {
  pickup: { id: 'EB3oiR', defaultMessage: 'Pickup location' },
  delivery: { id: 'voecFV', defaultMessage: 'Delivery location' },
  outpost: { id: 'HY64C9', defaultMessage: 'Outpost location' },
  'in-store': { id: 'vPL+d+', defaultMessage: 'Store location' },
};

export function useAddressTitle(orderType: OrderChannel): string {
  return useIntl().formatMessage(titles[orderType]);
}

const preferences = {
  LEAVE_AT_DOOR: { id: 'Kx95iO', defaultMessage: 'Leave at door' },
  DOOR: { id: 'KFx5gy', defaultMessage: 'Meet at door' },
  CURBSIDE: { id: 'JIjHJH', defaultMessage: 'Meet outside' },
};

/** How the courier hands over the order. A choice that is unknown to this version of the app counts as none. */
export function usePreferencesText(preference: DeliveryPreferenceType = 'LEAVE_AT_DOOR'): string {
  return useIntl().formatMessage(preferences[preference] ?? preferences.LEAVE_AT_DOOR);
}

interface OrderStatusAddressProps {
  orderType: OrderChannel;
  deliveryAddressName?: string;
  deliveryAddressStreet?: string;
  deliveryAddressSecondaryStreet?: string;
  deliveryAddressCity?: string;
  deliveryAddressState?: string;
  deliveryAddressZipCode?: string;
  deliveryAddressNotes?: string;
  deliveryPreference?: DeliveryPreferenceType;
  locationName?: string;
  locationAddress?: string;
  locationCity?: string;
  locationState?: string;
  locationZipCode?: string;
  /** The place where an outpost's order is left, if the outpost has several. */
  dropoffLocation?: string;
}

/** The address to which the order is delivered, or where the guest picks it up. */
export function OrderStatusAddress({ orderType, dropoffLocation, ...place }: OrderStatusAddressProps) {
  const isDelivery = orderType === 'delivery';
  const title = useAddressTitle(orderType);
  const preference = usePreferencesText(place.deliveryPreference);
  const address = isDelivery
    ? {
        name: place.deliveryAddressName,
        street: place.deliveryAddressStreet,
        city: place.deliveryAddressCity,
        state: place.deliveryAddressState,
        zipCode: place.deliveryAddressZipCode,
      }
    : {
        name: place.locationName,
        street: place.locationAddress,
        city: place.locationCity,
        state: place.locationState,
        zipCode: place.locationZipCode,
      };
  return (
    <View
      style={styles.block}
      // The tool that records sessions reads this mark: it must not record a customer's address.
      {...webOnlyProps({ dataSet: { ddPrivacy: isDelivery ? 'mask' : 'mask-user-input' } })}
    >
      <BodyText bold sizeMatch={['16']} role="heading" aria-level={2}>
        {title}
      </BodyText>
      <AddressOrder
        {...address}
        addressType={orderType}
        secondaryStreet={place.deliveryAddressSecondaryStreet}
        hideIcon
      />
      {dropoffLocation ? <BodyText sizeMatch={['14']}>{dropoffLocation}</BodyText> : null}
      {isDelivery && (
        <View>
          <BodyText sizeMatch={['14']}>{preference}</BodyText>
          {place.deliveryAddressNotes ? <BodyText sizeMatch={['14']}>{place.deliveryAddressNotes}</BodyText> : null}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: theme.spacing[2] } });
