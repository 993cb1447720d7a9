import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

/** Editors see what is not published yet. */
export function useIsPreviewModeEnabled(): boolean {
  return useFeatureFlag('permanent-contentful-preview-enabled');
}
