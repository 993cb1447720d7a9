import { useIntl } from 'react-intl';

import type { OrderChannel } from '@/domain/store/OrderChannel';

import type { RestaurantData } from '../data/RestaurantData';
import { MenuHeader } from './MenuHeader';

export interface MenuHeaderDetailsProps {
  restaurantData: RestaurantData;
  /** Of the restaurant, or of the address that gets the delivery. */
  locationName: string;
  orderChannel: OrderChannel;
  deliveryDetailsData?: { completeAddress?: string; deliveryEstimate?: string | null } | null;
}

/** Where the order goes, and when the place is open or the delivery comes. */
export function MenuHeaderDetails({
  restaurantData: { hours, utcOffset },
  locationName,
  orderChannel,
  deliveryDetailsData,
}: MenuHeaderDetailsProps) {
  const { formatMessage } = useIntl();
  const isDelivery = orderChannel === 'delivery';
  const { completeAddress, deliveryEstimate: eta } = (isDelivery && deliveryDetailsData) || {};
  return (
    <MenuHeader.DetailsText>
      <MenuHeader.DetailsLocationText orderChannel={orderChannel} locationName={locationName} />
      {completeAddress ? (
        <MenuHeader.DetailsTextItem withSeparator>{completeAddress}</MenuHeader.DetailsTextItem>
      ) : null}
      {eta ? (
        <MenuHeader.DetailsTextItem withSeparator>
          {formatMessage({ id: 'wDMqbA', defaultMessage: 'Delivers in {eta} minutes' }, { eta })}
        </MenuHeader.DetailsTextItem>
      ) : null}
      {!isDelivery && hours && (
        <MenuHeader.DetailsStoreHoursText
          storeHours={hours.store}
          permanentHours={hours.permanent}
          utcOffsetHours={utcOffset ?? undefined}
          orderChannel={orderChannel}
        />
      )}
    </MenuHeader.DetailsText>
  );
}
