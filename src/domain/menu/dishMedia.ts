import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';

/** A linked picture or film: `contentType` tells which, such as "video/mp4". */
type MediaAsset = ContentEntry<{ title: string; description: string; file: { url?: string; contentType?: string } }>;

export type DishMedia = ContentEntry<{
  imageVideo: MediaAsset;
  /** The still picture for a film. */
  staticImage: ContentAsset;
}>;

/** What the brand says about a dish on its menu card, beside the order API's data. */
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
  /** The still picture that stands for a film. */
  staticSource?: string;
  alt?: string;
  contentFit?: 'contain';
}

/** Reads a picture or a film. An entry without a file has nothing to show. */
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

/** The brand's pictures and films of a dish. In some variants of the experiment, the menu's picture is among them. */
export function getCarouselItems(
  variation: string,
  picture: ProductDetailsCarouselItem | undefined,
  carousel: readonly DishMedia[],
): ProductDetailsCarouselItem[] {
  const media = carousel.flatMap(getMediaItem);
  if (!picture || variation === 'HIDE_BASE_IMAGE') return media;
  return variation === 'BASE_IMAGE_LAST' ? [...media, picture] : [picture, ...media];
}
