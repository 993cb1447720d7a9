import { SIZES } from '../../theme/sizes';

/** In ms. The sheet grows and its pages change at the same pace. */
export const ANIMATED_DIALOG_ITEM_TRANSITION = 400;
/** In ms: by then a page stands still at its full height. */
export const ANIMATED_DIALOG_ITEM_TRANSITION_DELAY = 400;

export const ANIMATED_DIALOG_ANIMATION_CONFIG = { duration: ANIMATED_DIALOG_ITEM_TRANSITION };

/** Of a page's body. */
export const ANIMATED_DIALOG_ITEM_PADDING_STYLE = {
  paddingTop: SIZES[18],
  paddingHorizontal: SIZES[4],
  paddingBottom: SIZES[10],
};
