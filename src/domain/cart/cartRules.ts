import type { CartLedgerFragment } from '@/order-api/documents/Cart.generated';
import type {
  DeliveryOrderDetailInput,
  IngredientModificationInput,
  IngredientSubstitutionInput,
  MixedDressingDetailInput,
} from '@/order-api/schemaTypes.generated';

type Amounts = Pick<CartLedgerFragment, 'subtotal' | 'tax' | 'tip' | 'feesTotal' | 'creditsTotal' | 'discountsTotal'>;

/** What the order costs, in cents. */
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

/** What a guest changes about a dish; a list that is left out is empty. */
export interface Modifications {
  additions?: readonly IngredientRecord[];
  removals?: readonly IngredientRecord[];
  substitutions?: readonly IngredientSubstitutionInput[];
  mixedDressingDetails?: readonly MixedDressingDetailInput[];
}

/** The changes in the form that the API takes. */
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

/** The API takes no more than these two fields; a record that it gave has others as well. */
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

/** Where a delivery goes, and who takes it there, as far as it is known. */
export type DeliveryDetails = { [Field in keyof DeliveryOrderDetailInput]?: DeliveryOrderDetailInput[Field] | null };

/** Orders know the address itself, everybody else its id. */
type DeliverySource = DeliveryDetails & { address?: { id: string } | null };

/** A delivery as the order API takes it; none without an address. */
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
