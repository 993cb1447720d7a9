/*
 * Joins a location's activity to the props of its results card, so that a caller passes the
 * location and need not work out that activity.
 */
import { getCardActivity } from '../results/card/getCardActivity';
import { LocationResultsCard, type LocationResultsCardProps } from '../results/card/LocationResultsCard';

type LocationGroupCardProps = Pick<
  LocationResultsCardProps,
  'locationSearchActorRef' | 'location' | 'feeDisclosure' | 'isLoading' | 'onPress'
> & { interactedLocationRestaurantSlug?: string };

/** A restaurant or an outpost that bears the name that was typed. */
export function LocationGroupCard({
  isLoading = false,
  interactedLocationRestaurantSlug,
  ...card
}: LocationGroupCardProps) {
  const activity = getCardActivity(card.location, { interactedLocationRestaurantSlug });
  // Activity is spread after the caller's props, so it wins on a shared name; isLoading follows
  // it, so that either source alone turns loading on.
  return <LocationResultsCard {...card} {...activity} isLoading={isLoading || activity.isLoading} />;
}
