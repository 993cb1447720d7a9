import { useIsFocused } from 'expo-router';

import { useContentfulContentTypeEntries } from '@/domain/content/useContentfulContentTypeEntries';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { ContentEntry } from '@/services/content/ContentClient';

import type { ProductDetailsFields } from './ProductDetailsFields';

export type ProductDetailsContentData = ReadonlyMap<string | undefined, ContentEntry<ProductDetailsFields>>;

/** What the brand tells of the dishes, by the slugs of their base products; nothing until it is known. */
export function useProductDetailsContentData(): ProductDetailsContentData | undefined {
  const isFocused = useIsFocused();
  const isEnabled = useFeatureFlag('DEZO-4497-order-product-details-page-enabled');
  const { data } = useContentfulContentTypeEntries<ProductDetailsFields>({
    contentType: 'productDetails',
    limit: 500,
    pause: !isEnabled || !isFocused,
  });
  return data && new Map(data.map((entry) => [entry.fields.baseProductSlug, entry]));
}
