/*
 * Draws an ingredient's round picture with a ring over it that lights up on selection. The tile
 * gives the size and a background, the picture fills it, and the ring lies on top.
 */
import { StyleSheet, View } from 'react-native';

import { MovableView } from '../../notices/MovableView';
import { COLORS } from '../../theme/colors';
import { TRANSITIONS } from '../../theme/transitions';
import { IngredientPicture } from '../IngredientPicture';
import { IMAGE_SIZE, listItemTile } from './listItemTile';

export type IngredientListItemImageProps = {
  url: string;
  alt: string;
  /** Asked of the image service, in px. */
  imageWidth: number;
  /** Lights a ring around the picture. */
  isSelected?: boolean;
};

/**
 * The ring stays mounted when it isn't lit, since a fade needs an element whose opacity can
 * change. Neither the picture nor the ring takes pointer events, so a press goes to what surrounds
 * them.
 */
export function IngredientListItemImage({ url, alt, imageWidth, isSelected = false }: IngredientListItemImageProps) {
  return (
    <View style={listItemTile}>
      <IngredientPicture source={url} imageWidth={imageWidth} alt={alt} style={styles.picture} />
      <MovableView style={[styles.ring, isSelected && styles.lit]} />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%', borderRadius: IMAGE_SIZE / 2, pointerEvents: 'none' },
  ring: {
    position: 'absolute',
    top: -1,
    right: -1,
    bottom: -1,
    left: -1,
    borderWidth: 5,
    borderColor: COLORS.LIME,
    borderRadius: IMAGE_SIZE,
    pointerEvents: 'none',
    opacity: 0,
    transitionProperty: 'opacity',
    transitionDuration: `${TRANSITIONS.short}ms`,
    transitionTimingFunction: 'ease-in-out',
  },
  lit: { opacity: 1 },
});
