import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { ContentClient } from '@/services/content/ContentClient';
import { contentClients } from '@/services/content/contentClients';

import { useIsPreviewModeEnabled } from './useIsPreviewModeEnabled';

/** The way to the content service; there is none while it is switched off. */
export function useContentfulClient(): ContentClient | undefined {
  const isEnabled = useFeatureFlag('OPS-contentful-enabled');
  const isPreviewModeEnabled = useIsPreviewModeEnabled();
  if (!isEnabled) return undefined;
  return isPreviewModeEnabled ? contentClients.preview : contentClients.delivery;
}
