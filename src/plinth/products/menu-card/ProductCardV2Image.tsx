import { StyleSheet } from 'react-native';

import { CloudinaryImage, type CloudinaryImageProps } from '../../images/CloudinaryImage';
import { RADIUS } from '../../theme/radius';
import { ProductCardConstants } from '../productCardConstants';

export type ProductCardV2ImageProps = Pick<CloudinaryImageProps, 'alt' | 'priority'> & {
  source: string;
  /** Fades the picture of a dish that can't be had. */
  isUnavailable?: boolean;
};

export function ProductCardV2Image({ source, isUnavailable = false, ...props }: ProductCardV2ImageProps) {
  return (
    <CloudinaryImage
      {...props}
      baseUrl={source}
      config={ProductCardConstants.IMAGE_TRANSFORM_CONFIG}
      contentFit="contain"
      style={[styles.picture, isUnavailable && styles.faded]}
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: ProductCardConstants.IMAGE_SIZE, borderRadius: RADIUS.medium },
  faded: { opacity: 0.6 },
});
