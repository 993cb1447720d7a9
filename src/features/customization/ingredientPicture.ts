import { getCloudinaryUrl } from '@/plinth/images';

/** All pictures of ingredients are requested with this width, so that each is loaded only once. */
export const INGREDIENT_CARD_IMAGE_WIDTH = 230;

export function getIngredientPicture(url?: string | null): string | undefined {
  return url ? getCloudinaryUrl(url, { crop: 'scale', width: INGREDIENT_CARD_IMAGE_WIDTH }) : undefined;
}
