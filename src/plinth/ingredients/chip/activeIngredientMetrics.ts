import { SIZES } from '../../theme/sizes';

export const ACTIVE_INGREDIENT_REMOVE_BUTTON_SIZE = SIZES[6];

export const ACTIVE_INGREDIENT_PRESSABLE = {
  PADDING: {
    VERTICAL: SIZES[1],
    HORIZONTAL: SIZES[2],
    /** Keeps the name clear of the button that removes the ingredient. */
    HORIZONTAL_WITH_BUTTON: ACTIVE_INGREDIENT_REMOVE_BUTTON_SIZE + SIZES[4],
  },
} as const;
