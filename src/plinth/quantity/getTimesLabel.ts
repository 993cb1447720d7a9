const HIGHEST = 99;

/** "2×", short enough for a small round badge. */
export function getTimesLabel(quantity: number): string {
  return quantity > HIGHEST ? `${HIGHEST}+` : `${quantity}×`;
}
