import { Suspense } from 'react';
import { useIntl } from 'react-intl';

import { capitalizeFirstLetter } from '@/common/text/text';
import { LoadingDots } from '@/plinth/loading';
import { LocationCard, type LocationCardProps } from '@/plinth/places';
import type { MapPin } from '@/services/maps/MapPin';
import { NamedMap } from './NamedMap';

interface ShownRestaurant {
  id: string;
  slug: string;
  name: string;
  address: string;
  city: string;
  state: string;
  zipCode: string;
  latitude?: number | null;
  longitude?: number | null;
  isOutpost: boolean;
  isAcceptingOrders: boolean;
  notAcceptingOrdersReason?: string | null;
  flexMessage?: string | null;
  hours?: { formatted?: string | null } | null;
  asset?: { url: string } | null;
}

interface ShownAddress {
  id: string;
  name?: string | null;
  street: string;
  secondaryStreet?: string | null;
  city: string;
  state: string;
  zipCode: string;
  latitude?: number | null;
  longitude?: number | null;
}

type DeliveryLocationCardProps = Pick<LocationCardProps, 'imageUrl'> & { address: ShownAddress };

/** The address of a delivery, as its guest is asked whether it is the right one. */
export function DeliveryLocationCard({ address, imageUrl }: DeliveryLocationCardProps) {
  const { id, name, street, secondaryStreet, city, state, zipCode } = address;
  return (
    <LocationCard
      {...{ id, city, state, zipCode, imageUrl }}
      name={capitalizeFirstLetter(name ?? '')}
      address={secondaryStreet ? `${street}, ${secondaryStreet}` : street}
      acceptingOrders
    />
  );
}

/** The same for a restaurant or an outpost. */
export function RestaurantLocationCard({ restaurant }: { restaurant: ShownRestaurant }) {
  const { id, slug, name, address, city, state, zipCode, isOutpost } = restaurant;
  return (
    <LocationCard
      {...{ id, name, address, city, state, zipCode, isOutpost }}
      restaurantSlug={slug}
      acceptingOrders={restaurant.isAcceptingOrders}
      notAcceptingOrdersReason={restaurant.notAcceptingOrdersReason ?? ''}
      flexMessage={restaurant.flexMessage ?? ''}
      storeHours={restaurant.hours?.formatted ?? ''}
      imageUrl={restaurant.asset?.url}
    />
  );
}

/** Where that place is. */
export function LocationToConfirmMap({ pin }: { pin: MapPin }) {
  const { formatMessage } = useIntl();
  return (
    // Until the map's style sheet is there, React hides all that this surrounds.
    <Suspense fallback={<LoadingDots />}>
      <NamedMap
        label={formatMessage({ id: 'E8tCrA', defaultMessage: 'Interactive map' })}
        region={{ lat: pin.lat ?? Number.NaN, lng: pin.lng ?? Number.NaN }}
        pins={[pin]}
        isAutoFitBoundsEnabled
      />
    </Suspense>
  );
}

/** The address that a delivery goes to, once its position is known; until then, and for all else, the restaurant. */
export function getPinToConfirm(restaurant: ShownRestaurant, address?: ShownAddress): MapPin {
  const { isAcceptingOrders: acceptingOrders, isOutpost } = restaurant;
  if (address?.latitude && address.longitude) {
    const { id, name, latitude, longitude } = address;
    return {
      id,
      name: name ?? undefined,
      lat: latitude,
      lng: longitude,
      isDeliveryAddress: true,
      deliveryAddressType: name === 'home' || name === 'work' ? name : 'custom',
      acceptingOrders,
      isOutpost,
    };
  }
  const { id, name, latitude, longitude } = restaurant;
  return { id, name, lat: latitude ?? undefined, lng: longitude ?? undefined, acceptingOrders, isOutpost };
}
