/** What one restaurant cooks, and what it has run out of. Dishes and ingredients by their slugs. */
export interface Kitchen {
  restaurantId: string;
  /** Of the menu's usual prices. */
  pricePercent: number;
  notSold: readonly string[];
  outOfStock: readonly string[];
}
