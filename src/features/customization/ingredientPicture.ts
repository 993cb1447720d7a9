import { getCloudinaryUrl } from '@/plinth/images';

/** The width in which all pictures of ingredients are asked for, so that each is loaded once. */
export const INGREDIENT_CARD_IMAGE_WIDTH = 230;

export function getIngredientPicture(url?: string | null): string | undefined {
  return url ? getCloudinaryUrl(url, { crop: 'scale', width: INGREDIENT_CARD_IMAGE_WIDTH }) : undefined;
}
