import { getContentfulImageSources } from './getContentfulImageSources';
import { type ContentfulImageOptions, getContentfulImageUrl } from './getContentfulImageUrl';
import { Image, type ImageProps } from './Image';

export type ContentfulImageProps = Omit<ImageProps, 'source' | 'staticSourceUrl'> & {
  baseUrl: string;
  /** A still variant, for pictures that move. */
  staticBaseUrl?: string;
  options?: ContentfulImageOptions;
};

/** A picture of the content service, in the size that this screen needs. */
export function ContentfulImage({ baseUrl, staticBaseUrl, options, ...props }: ContentfulImageProps) {
  return (
    <Image
      source={getContentfulImageSources(baseUrl, options)}
      staticSourceUrl={staticBaseUrl && getContentfulImageUrl(staticBaseUrl, options)}
      {...props}
    />
  );
}
