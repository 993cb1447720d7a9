import { useIntl } from 'react-intl';

import type { MapPin } from '@/services/maps/MapPin';
import { NamedMap } from '@/ui/map/NamedMap';

/** Where the bag goes. */
export function ReorderLocationMap({ pin }: { pin: MapPin }) {
  const { formatMessage } = useIntl();
  return (
    <NamedMap
      label={formatMessage({ id: 'E8tCrA', defaultMessage: 'Interactive map' })}
      region={{ lat: pin.lat ?? Number.NaN, lng: pin.lng ?? Number.NaN }}
      pins={[pin]}
      isAutoFitBoundsEnabled
    />
  );
}
