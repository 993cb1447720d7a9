import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';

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
