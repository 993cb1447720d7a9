import { PixelRatio } from 'react-native';

/** Beyond twice the size a picture gets heavier, but nobody sees it get sharper. */
export const MAX_DPR_SETTING = 2;

/** How many pixels of a picture this screen needs for one of its points. */
export function getPixelScale(): number {
  return Math.min(Math.ceil(PixelRatio.get()), MAX_DPR_SETTING);
}
