import { Image } from 'expo-image';

import type { PlatformImageProps } from './ImageSource';

export function PlatformImage({ source, alt, ...props }: PlatformImageProps) {
  const key = typeof source === 'object' ? source.uri : source;
  return (
    <Image
      source={source}
      // Lists draw another dish with the same view: the last dish's picture must not stand beside its name.
      recyclingKey={key?.toString()}
      accessible={Boolean(alt)}
      accessibilityRole="image"
      accessibilityLabel={alt}
      {...props}
    />
  );
}
