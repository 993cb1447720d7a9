/** "$14.95 — 620 cal", or what there is of it. A price that is known to be empty leaves no tag at all. */
export function getPriceTag(price: string | undefined, calories: string | undefined): string {
  return (price ?? calories) ? [price, calories].filter(Boolean).join(' — ') : '';
}
