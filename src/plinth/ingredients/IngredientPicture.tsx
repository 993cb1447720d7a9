import emptyPod from '../illustrations/pictures/Illus-Empty_1.png';
import { FallbackImage, type FallbackImageProps } from '../images/FallbackImage';

export type IngredientPictureProps = Omit<FallbackImageProps, 'baseUrl' | 'defaultImage' | 'cloudinaryConfig'> & {
  source: string;
  /** The width that the image service is asked for, in px. */
  imageWidth: number;
};

/** The whole picture of an ingredient, never cropped. Without a picture, it shows an empty pod. */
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
