import { StyleSheet } from 'react-native';

import { AspectRatioImage, type AspectRatioImageProps } from '../../images/AspectRatioImage';
import { getCloudinaryUrl } from '../../images/getCloudinaryUrl';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';

export type IngredientCardImageProps = Omit<AspectRatioImageProps, 'source' | 'aspectRatioX' | 'aspectRatioY'> & {
  /** The asset's address. Without one the picture's place stays. */
  source: string;
  /** Asked of the image service, in px. */
  imageWidth?: number;
  aspectRatioX?: number;
  aspectRatioY?: number;
};

export function IngredientCardImage({
  source,
  imageWidth = 230,
  aspectRatioX = 26,
  aspectRatioY = 23,
  style,
  ...props
}: IngredientCardImageProps) {
  return (
    <AspectRatioImage
      contentFit="contain"
      {...props}
      source={getCloudinaryUrl(source, { crop: 'scale', width: imageWidth })}
      aspectRatioX={aspectRatioX}
      aspectRatioY={aspectRatioY}
      borderRadius={RADIUS.large}
      style={[styles.picture, style]}
    />
  );
}

const styles = StyleSheet.create({
  picture: { pointerEvents: 'none', backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
});
