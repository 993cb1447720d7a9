/** The vendor accepts no amount below one dollar. */
export const getMinimumAmount = (amount: number) => (amount > 0 ? amount : 100);
