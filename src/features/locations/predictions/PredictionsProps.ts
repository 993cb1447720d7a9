/*
 * Names the two search props that the prediction views share.
 */
import type { LocationSearchViewProps } from '../LocationSearchViewProps';

export type PredictionsProps = Pick<
  LocationSearchViewProps,
  'locationSearchActorRef' | 'interactedLocationRestaurantSlug'
>;
