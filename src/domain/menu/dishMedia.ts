import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';

/** A linked picture or film: `contentType` tells which, such as "video/mp4". */
type MediaAsset = ContentEntry<{ title: string; description: string; file: { url?: string; contentType?: string } }>;

export type DishMedia = ContentEntry<{
  imageVideo: MediaAsset;
  /** For films. */
  staticImage: ContentAsset;
}>;

/** What the brand tells of a dish beside the order API, as far as its card on the menu shows it. */
export interface ProductDetailsFields {
  baseProductSlug: string;
  /** Whether the dish has a page of its own. */
  isEnabled: boolean;
  /** Shown while a pointer rests on the dish's card. */
  cardHoverImage: ContentAsset;
  cardHoverStaticImage: ContentAsset;
  carousel: DishMedia[];
}

/** A slide with a picture or a film of a dish. */
export interface ProductDetailsCarouselItem {
  type: 'image' | 'video';
  source: string;
  /** A still picture in place of a film. */
  staticSource?: string;
  alt?: string;
  contentFit?: 'contain';
}

/** An entry whose file is missing has nothing to show. */
function getMediaItem({ fields: { imageVideo, staticImage } }: DishMedia): ProductDetailsCarouselItem[] {
  const { file, title, description } = imageVideo?.fields ?? {};
  if (!file?.url) return [];
  return [
    {
      type: file.contentType?.startsWith('video') ? 'video' : 'image',
      source: file.url,
      staticSource: staticImage?.fields.file?.url,
      alt: title || description,
    },
  ];
}

/** The brand's pictures and films of a dish, and where the variation wants it, the dish's own picture among them. */
export function getCarouselItems(
  variation: string,
  picture: ProductDetailsCarouselItem | undefined,
  carousel: readonly DishMedia[],
): ProductDetailsCarouselItem[] {
  const media = carousel.flatMap(getMediaItem);
  if (!picture || variation === 'HIDE_BASE_IMAGE') return media;
  return variation === 'BASE_IMAGE_LAST' ? [...media, picture] : [picture, ...media];
}
