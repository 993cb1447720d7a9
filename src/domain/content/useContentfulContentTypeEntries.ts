import { useContentfulClient } from './useContentfulClient';
import { type EntriesOptions, useContentfulContentTypeEntriesFactory } from './useContentfulContentTypeEntriesFactory';
import { useIsPreviewModeEnabled } from './useIsPreviewModeEnabled';

/** The entries of a content type, the newest first. */
export function useContentfulContentTypeEntries<Fields>(options: EntriesOptions) {
  const contentfulClient = useContentfulClient();
  const isPreviewModeEnabled = useIsPreviewModeEnabled();
  return useContentfulContentTypeEntriesFactory<Fields>({ contentfulClient, isPreviewModeEnabled, ...options });
}
