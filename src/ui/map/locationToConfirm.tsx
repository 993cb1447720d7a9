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

/** A delivery's address, which the guest is asked to confirm. */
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

/** A restaurant or an outpost, which the guest is asked to confirm. */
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

/** A map with the place that the guest is asked to confirm. */
export function LocationToConfirmMap({ pin }: { pin: MapPin }) {
  const { formatMessage } = useIntl();
  return (
    // React hides the content of this boundary until the map's style sheet has loaded.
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

/** Gives the pin of a delivery's address, if its position is known, and otherwise that of the restaurant. */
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
