/*
 * Draws a dish's picture through FallbackImage, with an empty plate as the default image and the
 * crop and height that ProductCardConstants sets for the card.
 */
import { StyleSheet } from 'react-native';

import emptyPlate from '../../illustrations/pictures/Illus-Empty_2.png';
import { FallbackImage, type FallbackImageProps } from '../../images/FallbackImage';
import { RADIUS } from '../../theme/radius';
import { ProductCardConstants } from '../productCardConstants';

export type ProductCardV2ImageProps = Pick<FallbackImageProps, 'alt' | 'priority'> & {
  source: string;
  /** Fades the picture of a dish that can't be had. */
  isUnavailable?: boolean;
};

export function ProductCardV2Image({ source, isUnavailable = false, ...props }: ProductCardV2ImageProps) {
  // The fixed props follow the spread, so they would win over one of the same name. A false entry
  // in the style array is ignored, so only an unavailable dish gets the opacity of 0.6.
  return (
    <FallbackImage
      {...props}
      baseUrl={source}
      defaultImage={emptyPlate}
      cloudinaryConfig={ProductCardConstants.IMAGE_TRANSFORM_CONFIG}
      contentFit="contain"
      style={[styles.picture, isUnavailable && styles.faded]}
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: ProductCardConstants.IMAGE_SIZE, borderRadius: RADIUS.medium },
  faded: { opacity: 0.6 },
});
