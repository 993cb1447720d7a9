import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

/** Whether Radar finds the customer's new addresses, or Google. The API saves each kind in its own way. */
export function useIsRadarUsed(): boolean {
  return useFeatureFlag('dezo-4823-enable-radar-delivery-address-predictions');
}
