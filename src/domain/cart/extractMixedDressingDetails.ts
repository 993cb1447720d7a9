import type { MixedDressingDetailInput } from '@/order-api/schemaTypes.generated';

/** The API takes no more than these two fields; a record that it gave has others as well. */
export function extractMixedDressingDetails({
  ingredientId,
  weight,
}: MixedDressingDetailInput): MixedDressingDetailInput {
  return { ingredientId, weight };
}
