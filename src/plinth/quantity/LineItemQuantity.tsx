import { getTimesLabel } from './getTimesLabel';
import { LineItemQuantityBtn } from './LineItemQuantityBtn';
import { LineItemQuantityView } from './LineItemQuantityView';
import type { HandOverQuantity } from './useQuantity';

export type LineItemQuantityProps = {
  quantity: number;
  /** For the test ids. */
  productSlug: string;
  isDisabled?: boolean;
  /** Without it the badge only tells the quantity. */
  onQuantityChange?: HandOverQuantity;
};

/** The small round badge on a line item: how many of the dish. */
export function LineItemQuantity({ quantity, productSlug, isDisabled, onQuantityChange }: LineItemQuantityProps) {
  const label = getTimesLabel(quantity);
  if (!onQuantityChange) return <LineItemQuantityView productSlug={productSlug}>{label}</LineItemQuantityView>;
  return (
    <LineItemQuantityBtn {...{ quantity, productSlug, isDisabled, onQuantityChange }}>{label}</LineItemQuantityBtn>
  );
}
