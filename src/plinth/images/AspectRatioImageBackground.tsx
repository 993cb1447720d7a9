/*
 * Lays a picture under content: the frame sets the size, and the picture covers it without taking
 * part in the layout.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '../theme/colors';
import { Image, type ImageProps } from './Image';

export type AspectRatioImageBackgroundProps = Omit<ImageProps, 'withLoadingSkeleton'> & { children?: ReactNode };

/** A picture that fills its parent, with the children over it. */
export function AspectRatioImageBackground({ children, style, ...props }: AspectRatioImageBackgroundProps) {
  // The caller's style comes last, so it can replace the full size or the linen ground.
  return (
    <View style={[styles.ground, style]}>
      <Image {...props} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ ground: { width: '100%', height: '100%', backgroundColor: COLORS.LINEN } });
