/** How many dishes and drinks there are: two of the same count as two. */
export function getCartLineItemsCount(lineItems: readonly { quantity: number }[] = []): number {
  return lineItems.reduce((count, { quantity }) => count + quantity, 0);
}
