/*
 * Shows a dish's picture in two sizes that share the same crop and fit. Both variants build their
 * image props with one helper, use the dish's name as the alternative text, and draw nothing when
 * the dish has no asset.
 */
import { StyleSheet, View } from 'react-native';

import { type CloudinaryConfig, CloudinaryImage, type CloudinaryImageProps } from '@/plinth/images';
import { theme, useResponsive } from '@/plinth/theme';

import type { BaseProduct } from '../data/useProductDetailsRemoteData';

interface ProductDetailsBannerProps {
  baseProduct: Pick<BaseProduct, 'name' | 'asset'>;
}

/** Cuts off the empty space around a dish. */
const transformation: CloudinaryConfig = [{ crop: 'crop', height: 0.65, width: 0.4 }, { width: 500 }];

/**
 * Fractions in the crop are shares of the original: a picture of 1000 by 1000 is cut to 400 by
 * 650, then scaled to a width of 500.
 */
const getPicture = (url: string, alt: string) =>
  ({ baseUrl: url, alt, config: transformation, contentFit: 'contain' }) satisfies CloudinaryImageProps;

/** The dish's picture beside its name. It reaches beyond the text's edge. */
export function ProductDetailsBannerSmall({ baseProduct: { asset, name } }: ProductDetailsBannerProps) {
  if (!asset) return null;
  return (
    <View style={styles.small}>
      <CloudinaryImage {...getPicture(asset.url, name)} style={styles.smallPicture} />
    </View>
  );
}

/** The dish's picture, where there are no other pictures or films. */
export function ProductDetailsBannerLarge({ baseProduct: { asset, name } }: ProductDetailsBannerProps) {
  // The hook runs before the early return, since hooks must run in the same order on every render.
  const width = useResponsive().match([300, 340, 480, 580]);
  if (!asset) return null;
  return (
    <View style={[styles.large, { width }]}>
      <CloudinaryImage {...getPicture(asset.url, name)} withLoadingSkeleton style={styles.largePicture} />
    </View>
  );
}

/**
 * The large box is square, so its height follows when a narrow parent limits the width: 300 wide
 * in 280 of space becomes 280 by 280.
 */
const styles = StyleSheet.create({
  small: { marginRight: -50 },
  smallPicture: { width: 132, height: 132 },
  large: { flexShrink: 1, maxWidth: '100%', aspectRatio: 1, marginVertical: theme.spacing[8] },
  largePicture: { width: '100%', height: '100%' },
});
