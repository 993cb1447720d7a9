import { useState } from 'react';
import { useIntl } from 'react-intl';

import { useResponsive } from '@/plinth/theme';
import type { MapPin } from '@/services/maps/MapPin';
import { COUNTRY_REGION, type MapRegion } from '@/services/maps/MapRegion';
import { NamedMap } from '@/ui/map/NamedMap';

import { checkIfInRegion, filterPropsByOrderType, getOrderPins, getOrderRegion, type OrderPlaces } from './orderPlaces';
import { useAnimatedPins } from './useAnimatedPins';

interface OrderStatusMapProps extends OrderPlaces {
  hasDeliveryAddress?: boolean;
  shouldScrollPage?: boolean;
}

/** A map with the restaurant, the courier and the guest's address. */
export function OrderStatusMap({ hasDeliveryAddress = true, shouldScrollPage, ...places }: OrderStatusMapProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const [selectedPin, setSelectedPin] = useState('');
  const shownPlaces = filterPropsByOrderType(places);
  const pins = getOrderPins(selectedPin, { ...shownPlaces, ...useAnimatedPins(shownPlaces) });
  const region = useSteadyRegion(pins);
  const country = { ...COUNTRY_REGION, zoom: match([COUNTRY_REGION.zoom, 4]) };
  const isNowhere = places.orderType === 'delivery' && !hasDeliveryAddress;
  return (
    <NamedMap
      label={formatMessage({ id: 'cyMNLp', defaultMessage: 'Map showing order location' })}
      pins={pins}
      region={(!isNowhere && region) || country}
      shouldScrollPage={shouldScrollPage}
      onPinPress={setSelectedPin}
    />
  );
}

/** In px: the space for pins on the smallest phone, and beside the panel on wider screens. */
const mapSizes = [
  { width: 300, height: 200 },
  { width: 600, height: 400 },
];

/** The map's region. It changes when a pin is added, removed or out of view, but not with each courier's step. */
function useSteadyRegion(pins: readonly MapPin[]): MapRegion | undefined {
  const mapSize = useResponsive().match(mapSizes);
  const key = [mapSize.width, ...pins.map(({ id }) => id)].join();
  const [held, setHeld] = useState(() => ({ key, region: getOrderRegion(pins, mapSize) }));
  if (held.key === key && (!held.region || checkIfInRegion(held.region, pins, mapSize))) return held.region;
  const region = getOrderRegion(pins, mapSize);
  setHeld({ key, region });
  return region;
}
