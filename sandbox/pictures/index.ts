/*
 * Picks the drawer for a picture by its kind, and for products by the menu's category, passing on
 * undefined where nothing fits.
 */
import { products } from '../kitchen/products.ts';
import { drawDish, drawIngredient } from './compose.ts';
import { drawDrink } from './drinks.ts';
import { drawGiftCard } from './giftCards.ts';
import { drawRestaurant } from './restaurant.ts';
import { drawSpecial } from './specials.ts';

const menu = new Map(products.map((product) => [product.slug, product]));

export type PictureKind = 'gift-card' | 'product' | 'ingredient' | 'restaurant';

/** SVG text of a finished picture, or undefined when there is no such thing. */
export function drawPicture(kind: PictureKind, slug: string): string | undefined {
  // The callback leads back into this function for a product, and that branch draws no gift cards,
  // so it ends there.
  if (kind === 'gift-card') return drawGiftCard(slug, (dish) => drawPicture('product', dish));
  if (kind === 'restaurant') return drawRestaurant(slug);
  if (kind === 'ingredient') return drawIngredient(slug);
  const product = menu.get(slug);
  if (!product) return undefined;
  if (product.category === 'drinks') return drawDrink(slug);
  return drawSpecial(slug) ?? drawDish(product);
}
