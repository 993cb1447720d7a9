import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';

import type { MenuContentRestaurantQuery, MenuRestaurantFieldsFragment } from './MenuContent.generated';

/** A linked picture or film: `contentType` tells which, such as "video/mp4". */
type MediaAsset = ContentEntry<{ title: string; description: string; file: { url?: string; contentType?: string } }>;

export type ProductDetailsMedia = ContentEntry<{
  imageVideo: MediaAsset;
  /** For films. */
  staticImage: ContentAsset;
}>;

/** What the brand tells of a dish beside the order API. */
export interface ProductDetailsFields {
  baseProductSlug: string;
  /** Whether the dish has a page of its own. */
  isEnabled: boolean;
  /** Shown while a pointer rests on the dish's card. */
  cardHoverImage: ContentAsset;
  cardHoverStaticImage: ContentAsset;
  carousel: ProductDetailsMedia[];
}

/** A restaurant with its menu. The menu for a delivery doesn't ask for the sanitary grade. */
export type RestaurantData = MenuRestaurantFieldsFragment &
  Partial<NonNullable<MenuContentRestaurantQuery['restaurant']>>;

/** Whether there is no menu, or an empty one. */
export function checkIfHasNoProducts(restaurant: RestaurantData | undefined): boolean {
  return !restaurant?.menu.categories.some(({ products }) => products.length > 0);
}
