/*
 * Shows a dish's picture, cropped and scaled by one fixed Cloudinary setting, with the empty plate
 * as its default image.
 */
import emptyPlate from '../../illustrations/pictures/Illus-Empty_2.png';
import { FallbackImage } from '../../images/FallbackImage';
import type { CloudinaryConfig } from '../../images/getCloudinaryUrl';
import { useResponsive } from '../../theme/useResponsive';

const transformations: CloudinaryConfig = [{ crop: 'crop', height: 0.6, width: 0.4 }, { width: 310 }];

export type ProductCardImageProps = { baseUrl: string; 'aria-label'?: string };

export function ProductCardImage(props: ProductCardImageProps) {
  // Follows the breakpoint: 311 on the smallest screens, 274 on wider ones. The width comes from
  // the parent.
  const height = useResponsive().match([311, 274]);
  return (
    <FallbackImage
      {...props}
      defaultImage={emptyPlate}
      cloudinaryConfig={transformations}
      resizeMode="contain"
      style={{ width: '100%', height }}
    />
  );
}
