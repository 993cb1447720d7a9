/*
 * Measures how far a location is from the customer, as a number of miles that updates when the
 * search learns of a new position.
 */
import { useSelector } from '@xstate/react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { LocationResult } from '@/domain/locations/LocationResult';
import type { LocationSearchActorRef } from '@/domain/locations/machine/locationSearchMachine';
import { getDistanceInMiles } from '@/domain/locations/rules/getDistanceInMiles';

/** From the customer, or else from the place they searched. Nothing while distances are not shown. */
export function useDistanceInMiles(search: LocationSearchActorRef, { lat, lng }: LocationResult): number | undefined {
  const isShown = useFeatureFlag('DEZO-4064-surface-prediction-distance-on-location-cards-enabled');
  const origin = useSelector(search, ({ context }) => context.currentPosition ?? context.baseLocation);
  // The flag is checked only here, after both hooks: React needs them called in the same order on
  // each render.
  if (!isShown || !origin || !lat || !lng) return undefined;
  return getDistanceInMiles(origin, { latitude: lat, longitude: lng });
}
