import type { LocationResult } from '@/domain/locations/LocationResult';
import { useLocationContent } from '@/domain/locations/useLocationContent';

/** Tells what a location's prices differ by, if they do. One reading of the texts serves a whole list. */
export function useLocationResultsFeeDisclosure() {
  const { isFetchingContent, deliveryDisclosure, outpostDisclosure } = useLocationContent();
  return (location: LocationResult): string | undefined => {
    if (isFetchingContent) return undefined;
    if (location.isDelivery)
      return location.showDeliveryPriceDifferenciationDisclosure ? deliveryDisclosure : undefined;
    return location.isOutpost && location.outpostPriceDifferentiationEnabled ? outpostDisclosure : undefined;
  };
}
