import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

export function useIsMaintenanceModeEnabled(): boolean {
  return useFeatureFlag('OPS-enable-maintenance-mode');
}
