import { useSelector } from '@xstate/react';

import type { LocationSearchActorRef } from '@/domain/locations/machine/locationSearchMachine';
import { findCenterPoint } from '@/plinth/map-regions';
import { useResponsive } from '@/plinth/theme';
import { COUNTRY_REGION, type MapRegion } from '@/services/maps/MapRegion';

/** From a single position, one sees the neighborhood around it. */
const NEIGHBORHOOD_ZOOM = 14;

interface SearchedRegion {
  region: MapRegion;
  /** Whether the pins decide what the map shows, as soon as there are any. */
  isAutoFitBoundsEnabled: boolean;
}

/** What the map shows of a search. */
export function useMapRegion(locationSearchActorRef: LocationSearchActorRef): SearchedRegion {
  const { match } = useResponsive();
  const { locationSearchType, selectedSearchArea, currentPosition } = useSelector(
    locationSearchActorRef,
    ({ context }) => context,
  );
  if (selectedSearchArea && locationSearchType !== 'delivery') {
    return { region: { ...findCenterPoint(selectedSearchArea), ...selectedSearchArea }, isAutoFitBoundsEnabled: false };
  }
  const region = currentPosition
    ? { lat: currentPosition.latitude, lng: currentPosition.longitude, zoom: NEIGHBORHOOD_ZOOM }
    : { ...COUNTRY_REGION, zoom: match([COUNTRY_REGION.zoom, 4]) };
  return { region, isAutoFitBoundsEnabled: true };
}
