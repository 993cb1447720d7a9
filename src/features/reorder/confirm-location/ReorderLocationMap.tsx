import { Suspense } from 'react';
import { useIntl } from 'react-intl';

import { LoadingDots } from '@/plinth/loading';
import type { MapPin } from '@/services/maps/MapPin';
import { NamedMap } from '@/ui/map/NamedMap';

/** Where the bag goes. */
export function ReorderLocationMap({ pin }: { pin: MapPin }) {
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
