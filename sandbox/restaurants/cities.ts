/** What restaurants of one city have in common. */
export interface City {
  state: string;
  timeZone: string;
  taxRate: number;
  /** Percent of the menu's usual prices. */
  pricePercent: number;
  /** Dishes that this city's kitchens don't cook. */
  notSold: readonly string[];
}

export const newYork: City = {
  state: 'NY',
  timeZone: 'America/New_York',
  taxRate: 0.08875,
  pricePercent: 100,
  notSold: ['shoreline-shrimp'],
};

export const boston: City = {
  state: 'MA',
  timeZone: 'America/New_York',
  taxRate: 0.07,
  pricePercent: 97,
  notSold: ['night-market', 'cucumber-lime-water'],
};

export const chicago: City = {
  state: 'IL',
  timeZone: 'America/Chicago',
  taxRate: 0.1075,
  pricePercent: 94,
  notSold: ['winter-citrus-and-salmon', 'tofu-after-rain', 'raspberry-fizz'],
};
