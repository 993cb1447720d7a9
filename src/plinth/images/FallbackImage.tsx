import { useState } from 'react';

import { ContentfulImage } from './ContentfulImage';
import { Image, type ImageProps } from './Image';
import type { ImageSource } from './ImageSource';
import { type CloudinaryConfig, type ContentfulImageOptions, getCloudinaryUrl } from './imageUrls';

export type FallbackImageProps = Omit<ImageProps, 'source' | 'staticSourceUrl'> & {
  baseUrl: string | null | undefined;
  /** Shown when there is no address, or when the picture has failed to load. */
  defaultImage?: ImageSource;
  /** Another name for `contentFit`. */
  resizeMode?: 'contain' | 'cover';
  cloudinaryConfig?: CloudinaryConfig;
  /** Wins over `cloudinaryConfig`. */
  contentfulOptions?: ContentfulImageOptions;
};

export function FallbackImage({ resizeMode, ...props }: FallbackImageProps) {
  // The key gives each address its own try. Otherwise one failed picture would hide the next dish's.
  return <RemoteOrDefaultImage key={props.baseUrl} contentFit={resizeMode} {...props} />;
}

function RemoteOrDefaultImage({
  baseUrl,
  defaultImage,
  cloudinaryConfig,
  contentfulOptions,
  onError,
  ...props
}: Omit<FallbackImageProps, 'resizeMode'>) {
  const [hasFailed, setHasFailed] = useState(false);
  const handleError = () => {
    setHasFailed(true);
    onError?.();
  };

  if (!baseUrl || hasFailed) return defaultImage ? <Image source={defaultImage} {...props} /> : null;
  if (contentfulOptions) {
    return <ContentfulImage baseUrl={baseUrl} options={contentfulOptions} onError={handleError} {...props} />;
  }
  if (cloudinaryConfig) {
    return <CloudinaryImage baseUrl={baseUrl} config={cloudinaryConfig} onError={handleError} {...props} />;
  }
  return <Image source={baseUrl} onError={handleError} {...props} />;
}

export type CloudinaryImageProps = Omit<ImageProps, 'source' | 'staticSourceUrl'> & {
  baseUrl: string;
  /** A still version of a moving picture. */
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
