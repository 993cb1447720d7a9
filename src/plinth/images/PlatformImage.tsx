import { Image } from 'expo-image';
import { Platform } from 'react-native';

import type { PlatformImageProps } from './ImageSource';

export function PlatformImage({ source, alt, ...props }: PlatformImageProps) {
  const key = typeof source === 'object' ? source.uri : source;
  return (
    <Image
      source={source}
      // Lists draw another dish with the same view: the last dish's picture must not stand beside its name.
      recyclingKey={key?.toString()}
      // Android finds a picture by its text. Asked to, it would also stop at those on a card, after the card itself.
      accessible={Platform.OS === 'ios' && Boolean(alt)}
      accessibilityRole="image"
      accessibilityLabel={alt}
      {...props}
    />
  );
}
