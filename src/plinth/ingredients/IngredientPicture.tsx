import emptyPod from '../illustrations/pictures/Illus-Empty_1.png';
import { FallbackImage, type FallbackImageProps } from '../images/FallbackImage';

export type IngredientPictureProps = Omit<FallbackImageProps, 'baseUrl' | 'defaultImage' | 'cloudinaryConfig'> & {
  source: string;
  /** Asked of the image service, in px. */
  imageWidth: number;
};

/** The whole ingredient, never cut off, or an empty pod where there is no picture of it. */
export function IngredientPicture({ source, imageWidth, ...props }: IngredientPictureProps) {
  return (
    <FallbackImage
      contentFit="contain"
      {...props}
      baseUrl={source}
      defaultImage={emptyPod}
      cloudinaryConfig={{ crop: 'scale', width: imageWidth }}
    />
  );
}
