import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

/** Whether new addresses are searched with Radar or with Google. The order API saves each kind in its own way. */
export function useIsRadarUsed(): boolean {
  return useFeatureFlag('dezo-4823-enable-radar-delivery-address-predictions');
}
