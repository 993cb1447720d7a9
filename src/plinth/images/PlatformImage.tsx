import { Image } from 'expo-image';
import { Platform } from 'react-native';

import type { PlatformImageProps } from './ImageSource';

export function PlatformImage({ source, alt, ...props }: PlatformImageProps) {
  const key = typeof source === 'object' ? source.uri : source;
  return (
    <Image
      source={source}
      // Lists reuse a view for another dish. The key removes the old picture, which must not stay beside the new name.
      recyclingKey={key?.toString()}
      // Android finds a picture by its label. With `accessible`, it would stop at pictures on cards, too.
      accessible={Platform.OS === 'ios' && Boolean(alt)}
      accessibilityRole="image"
      accessibilityLabel={alt}
      {...props}
    />
  );
}
