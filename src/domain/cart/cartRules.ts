import type { CartLedgerFragment } from '@/order-api/documents/Cart.generated';
import type {
  DeliveryOrderDetailInput,
  IngredientModificationInput,
  IngredientSubstitutionInput,
  MixedDressingDetailInput,
} from '@/order-api/schemaTypes.generated';

type Amounts = Pick<CartLedgerFragment, 'subtotal' | 'tax' | 'tip' | 'feesTotal' | 'creditsTotal' | 'discountsTotal'>;

/** The order's total, in cents. */
export function getCartLedgerTotal(ledger?: Partial<Amounts> | null): number {
  const { subtotal = 0, tax = 0, tip = 0, feesTotal = 0, creditsTotal = 0, discountsTotal = 0 } = ledger ?? {};
  return subtotal + tax + tip + feesTotal - creditsTotal - discountsTotal;
}

/** How many dishes and drinks there are: two of the same count as two. */
export function getCartLineItemsCount(lineItems: readonly { quantity: number }[] = []): number {
  return lineItems.reduce((count, { quantity }) => count + quantity, 0);
}

interface Names {
  customName?: string | null;
  productName?: string;
}

/** The guest's own name for a dish; null while the dish goes by its product's name. */
export function getLineItemCustomName({ customName, productName }: Names): string | null {
  return customName && customName !== productName ? customName : null;
}

/** The guest's changes to a dish. A missing list counts as empty. */
export interface Modifications {
  additions?: readonly IngredientRecord[];
  removals?: readonly IngredientRecord[];
  substitutions?: readonly IngredientSubstitutionInput[];
  mixedDressingDetails?: readonly MixedDressingDetailInput[];
}

/** Converts the changes into the order API's input. */
export function getModificationsInput({
  additions = [],
  removals = [],
  substitutions = [],
  mixedDressingDetails = [],
}: Modifications = {}) {
  return {
    additions: additions.map(extractIngredientId),
    removals: removals.map(extractIngredientId),
    substitutions: substitutions.map(extractSubstitution),
    mixedDressingDetails: mixedDressingDetails.map(extractMixedDressingDetails),
  };
}

export function extractSubstitution({
  addedIngredientId,
  removedIngredientId,
}: IngredientSubstitutionInput): IngredientSubstitutionInput {
  return { addedIngredientId, removedIngredientId };
}

/** Picks the two fields that the order API accepts. A record from its answer has more. */
export function extractMixedDressingDetails({
  ingredientId,
  weight,
}: MixedDressingDetailInput): MixedDressingDetailInput {
  return { ingredientId, weight };
}

/** A change of a dish that names an ingredient, or the ingredient itself. */
interface IngredientRecord {
  ingredientId?: string | null;
  id?: string | null;
}

export function extractIngredientId({ ingredientId, id }: IngredientRecord): IngredientModificationInput {
  return { ingredientId: ingredientId ?? id ?? '' };
}

/** The address of a delivery and the courier, as far as they are known. */
export type DeliveryDetails = { [Field in keyof DeliveryOrderDetailInput]?: DeliveryOrderDetailInput[Field] | null };

/** An order contains the address itself, all other sources only its id. */
type DeliverySource = DeliveryDetails & { address?: { id: string } | null };

/** Converts a delivery into the order API's input; undefined without an address. */
export function getDeliveryInput(source: DeliverySource | null | undefined): DeliveryOrderDetailInput | undefined {
  const addressId = source?.addressId || source?.address?.id;
  if (!addressId) return undefined;
  const { vendor, vendorRestaurantId, deliveryFee, tip } = source;
  return {
    addressId,
    vendor: vendor ?? '',
    vendorRestaurantId: vendorRestaurantId ?? '',
    deliveryFee: deliveryFee ?? 0,
    tip: tip ?? 0,
  };
}
