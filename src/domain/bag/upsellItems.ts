import type { UpsellCategoryFragment } from './BagUpsells.generated';
import type { BagLineItem } from './preparedCart';

type Product = UpsellCategoryFragment['products'][number];

/** An extra that goes into the bag with one tap. */
export type UpsellItem = Omit<Product, '__typename'>;

/** Lists the extras to offer, starting with the category that has priority. */
export function mapUpsellItems(
  categoryUpsells: readonly UpsellCategoryFragment[] | null | undefined,
  productIdsInCart: readonly string[],
): UpsellItem[] {
  const products = categoryUpsells?.find(({ categoryRanking }) => categoryRanking === 1)?.products ?? [];
  return selectOfferable(products, productIdsInCart).map(({ __typename, ...item }) => item);
}

/** Selects the products that are in stock and not in the bag yet. */
export function selectOfferable<Item extends Pick<Product, 'id' | 'outOfStock'>>(
  products: readonly Item[],
  productIdsInCart: readonly string[],
): Item[] {
  return products.filter(({ id, outOfStock }) => !outOfStock && !productIdsInCart.includes(id));
}

interface Offer {
  lineItems: readonly Pick<BagLineItem, 'product'>[];
  upsellItems: readonly UpsellItem[];
  maxNumberOfUpsellProducts: number;
}

/** Selects the extras to show. When one is added to the bag, the next one takes its place. */
export function getMaxAvailableUpsellItems({ lineItems, upsellItems, maxNumberOfUpsellProducts }: Offer): UpsellItem[] {
  const productIds = lineItems.map(({ product }) => product.id);
  return selectOfferable(upsellItems, productIds).slice(0, maxNumberOfUpsellProducts);
}
