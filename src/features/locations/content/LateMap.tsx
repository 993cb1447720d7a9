import { lazy, Suspense } from 'react';

import type { LocationSearchViewProps } from '../LocationSearchViewProps';

const LocationSearchMap = lazy(async () => ({
  default: (await import('../map/LocationSearchMap')).LocationSearchMap,
}));

/** The map, whose library is loaded when one is first drawn. */
export function LateMap(props: Pick<LocationSearchViewProps, 'locationSearchActorRef'>) {
  return (
    <Suspense>
      <LocationSearchMap {...props} />
    </Suspense>
  );
}
