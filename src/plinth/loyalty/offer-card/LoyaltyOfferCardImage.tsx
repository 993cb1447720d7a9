/*
 * Shows an offer's picture across the full width and falls back to a bundled picture that fits
 * `size`.
 */
import { StyleSheet } from 'react-native';

import { Image, type ImageProps } from '../../images/Image';
import { useResponsive } from '../../theme/useResponsive';
import { DefaultImage, DefaultImageLarge } from './defaultImages';

export type LoyaltyOfferCardImageProps = Omit<ImageProps, 'source'> & {
  /** An offer without a picture gets one of ours. */
  source?: ImageProps['source'];
  size?: 'small' | 'large';
};

export function LoyaltyOfferCardImage({ source, size = 'small', style, ...props }: LoyaltyOfferCardImageProps) {
  const { match } = useResponsive();
  const isLarge = size === 'large';
  // Only a large picture varies in height, 190 or 334 as `match` picks; a small one is 190 in any
  // window. `||` also replaces a `null` source.
  return (
    <Image
      source={source || (isLarge ? DefaultImageLarge : DefaultImage)}
      alt=""
      {...props}
      style={[styles.picture, { height: isLarge ? match([190, 334]) : 190 }, style]}
    />
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', pointerEvents: 'none' } });
