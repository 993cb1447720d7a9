import type { ComponentProps } from 'react';

import { Location } from '@/features/addresses/location-rows/Location';

import { useMapCover } from '../content/useMapCover';

/** Radar's suggestions: their list fills a phone's screen, but knows of no map. */
export function RadarPredictionAddressesList(props: ComponentProps<typeof Location.SearchPredictionAddressesList>) {
  useMapCover();
  return <Location.SearchPredictionAddressesList {...props} />;
}
