/*
 * Draws the picture of a card as a tile that fills its parent's width and turns paler while the
 * surrounding card is muted.
 */
import { use } from 'react';
import { StyleSheet } from 'react-native';

import { COLORS } from '../../theme/colors';
import { RADIUS } from '../../theme/radius';
import { IngredientPicture, type IngredientPictureProps } from '../IngredientPicture';
import { CardContext } from './CardContext';

export type IngredientCardImageProps = Omit<IngredientPictureProps, 'imageWidth'> & {
  imageWidth?: number;
  aspectRatioX?: number;
  aspectRatioY?: number;
};

export function IngredientCardImage({
  imageWidth = 230,
  aspectRatioX = 26,
  aspectRatioY = 23,
  style,
  ...props
}: IngredientCardImageProps) {
  // Outside a card, the context's default leaves the picture unmuted. The tile's height follows
  // from its width: with 26 to 23, a tile 260 wide is 230 high.
  const { isMuted } = use(CardContext);
  return (
    <IngredientPicture
      {...props}
      imageWidth={imageWidth}
      style={[styles.tile, { aspectRatio: aspectRatioX / aspectRatioY }, isMuted && styles.muted, style]}
    />
  );
}

const styles = StyleSheet.create({
  tile: { width: '100%', borderRadius: RADIUS.large, backgroundColor: COLORS.WHITE, pointerEvents: 'none' },
  muted: { opacity: 0.4 },
});
