import { type CloudinaryConfig, getCloudinaryUrl } from './getCloudinaryUrl';
import { Image, type ImageProps } from './Image';

export type CloudinaryImageProps = Omit<ImageProps, 'source' | 'staticSourceUrl'> & {
  baseUrl: string;
  /** A still variant, for pictures that move. */
  staticBaseUrl?: string;
  config: CloudinaryConfig;
};

/** A picture that the image service crops and resizes. */
export function CloudinaryImage({ baseUrl, staticBaseUrl, config, ...props }: CloudinaryImageProps) {
  return (
    <Image
      source={getCloudinaryUrl(baseUrl, config)}
      staticSourceUrl={staticBaseUrl && getCloudinaryUrl(staticBaseUrl, config)}
      {...props}
    />
  );
}
