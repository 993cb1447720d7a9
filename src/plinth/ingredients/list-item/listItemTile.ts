import { OPACITY } from '../../theme/opacity';

/** The diameter of the picture, and of the icon's ground in its place. */
export const IMAGE_SIZE = 64;

export const listItemTile = {
  width: IMAGE_SIZE,
  height: IMAGE_SIZE,
  borderRadius: IMAGE_SIZE / 2,
  backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
} as const;
