import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

export function useIsForceUpdateModeEnabled(): boolean {
  return useFeatureFlag('permanent-forced-app-update-enabled');
}

export function useIsMaintenanceModeEnabled(): boolean {
  return useFeatureFlag('OPS-enable-maintenance-mode');
}
