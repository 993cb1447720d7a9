import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '../theme/colors';
import { Image, type ImageProps } from './Image';

export type AspectRatioImageProps = ImageProps & {
  aspectRatioX: number;
  aspectRatioY: number;
  borderRadius?: number;
  containerStyle?: ImageProps['style'];
};

/** A picture that is as wide as its parent. Its height follows from the ratio, also before it has loaded. */
export function AspectRatioImage({
  aspectRatioX,
  aspectRatioY,
  borderRadius,
  containerStyle,
  style,
  ...props
}: AspectRatioImageProps) {
  const shape = { width: '100%', aspectRatio: aspectRatioX / aspectRatioY, borderRadius } as const;
  return <Image {...props} style={[shape, containerStyle, style]} />;
}

export type AspectRatioImageBackgroundProps = Omit<ImageProps, 'withLoadingSkeleton'> & { children?: ReactNode };

/** A picture that fills its parent, with the children over it. */
export function AspectRatioImageBackground({ children, style, ...props }: AspectRatioImageBackgroundProps) {
  return (
    <View style={[styles.ground, style]}>
      <Image {...props} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ ground: { width: '100%', height: '100%', backgroundColor: COLORS.LINEN } });
