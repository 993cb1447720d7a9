/*
 * Derives an id from a record's position in `products`, so reordering that list changes ids; the
 * first record gets 7001.
 */
import { products } from './products.ts';
import type { ProductRecord } from './types.ts';

export function baseProductId(record: ProductRecord): string {
  return String(7001 + products.indexOf(record));
}
