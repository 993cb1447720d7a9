/*
 * Draws a product picture in a square that is larger on wider screens, with a plate picture as the
 * default image.
 */
import emptyPlate from '../../illustrations/pictures/Illus-Empty_2.png';
import { FallbackImage } from '../../images/FallbackImage';
import { SIZES } from '../../theme/sizes';
import { useResponsive } from '../../theme/useResponsive';

/** The side of the picture on phones and on wider screens. */
export const THUMBNAIL_SIZE_XS = 80;
export const THUMBNAIL_SIZE_SM = 120;

export function LineItemThumbnail({ cloudinaryImageUrl }: { cloudinaryImageUrl: string }) {
  // The same number is the requested width and the side of the box, so the two can't drift apart.
  const size = useResponsive().match([THUMBNAIL_SIZE_XS, THUMBNAIL_SIZE_SM]);
  return (
    <FallbackImage
      baseUrl={cloudinaryImageUrl}
      defaultImage={emptyPlate}
      cloudinaryConfig={[{ crop: 'crop', height: 0.6, width: 0.4 }, { width: size }]}
      resizeMode="contain"
      style={{ width: size, height: size, marginTop: SIZES[1] }}
    />
  );
}
