import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { ContentClient } from '@/services/content/ContentClient';
import { contentClients } from '@/services/content/contentClients';

import { type EntriesOptions, useContentfulContentTypeEntriesFactory } from './useContentfulContentTypeEntriesFactory';

/** The entries of a content type, the newest first. */
export function useContentfulContentTypeEntries<Fields>(options: EntriesOptions) {
  const contentfulClient = useContentfulClient();
  const isPreviewModeEnabled = useIsPreviewModeEnabled();
  return useContentfulContentTypeEntriesFactory<Fields>({ contentfulClient, isPreviewModeEnabled, ...options });
}

/** The client of the content service; undefined while a flag switches the service off. */
export function useContentfulClient(): ContentClient | undefined {
  const isEnabled = useFeatureFlag('OPS-contentful-enabled');
  const isPreviewModeEnabled = useIsPreviewModeEnabled();
  if (!isEnabled) return undefined;
  return isPreviewModeEnabled ? contentClients.preview : contentClients.delivery;
}

/** Whether the app shows unpublished content, which editors need. */
export function useIsPreviewModeEnabled(): boolean {
  return useFeatureFlag('permanent-contentful-preview-enabled');
}

/** The newest entry of a content type. */
export function useContentfulContentTypeEntry<Fields>(options: Omit<EntriesOptions, 'limit'>) {
  const { data, error, fetching } = useContentfulContentTypeEntries<Fields>({ ...options, limit: 1 });
  return { data: data?.[0], error, fetching };
}

type FactoryOptions = Parameters<typeof useContentfulContentTypeEntriesFactory>[0];

/** The newest of the entries that the caller's client finds. */
export function useContentfulContentTypeEntryFactory<Fields>(options: FactoryOptions) {
  const { data, ...state } = useContentfulContentTypeEntriesFactory<Fields>({ ...options, limit: 1 });
  return { data: data?.[0], ...state };
}
