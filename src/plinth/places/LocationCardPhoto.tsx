/*
 * Shows the picture of a place at a height that follows the screen's width, and chooses the image
 * component by the type of the source.
 */
import { StyleSheet } from 'react-native';

import IllusEmpty_2 from '../illustrations/pictures/Illus-Empty_2.png';
import { FallbackImage } from '../images/FallbackImage';
import { Image, type ImageProps } from '../images/Image';
import type { ImageSource } from '../images/ImageSource';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';

export type LocationCardPhotoProps = {
  /** An address is a photo, which is cropped; any other source is an illustration, which is shown whole. */
  source: ImageSource;
  style?: ImageProps['style'];
};

export function LocationCardPhoto({ source, style }: LocationCardPhotoProps) {
  const height = useResponsive().match([150, 200]);
  // Shared by both branches. The caller's `style` is last and therefore wins over the height and
  // the base style.
  const props = { alt: '', testID: 'location-card-image', style: [styles.photo, { height }, style] };
  // Returning here leaves only strings for FallbackImage, which also gets a default picture.
  if (typeof source !== 'string') return <Image source={source} contentFit="contain" {...props} />;
  return (
    <FallbackImage
      baseUrl={source}
      defaultImage={IllusEmpty_2}
      contentFit="cover"
      cloudinaryConfig={{ width: 350 }}
      {...props}
    />
  );
}

const styles = StyleSheet.create({ photo: { width: '100%', marginBottom: SIZES[2], borderRadius: RADIUS.medium } });
