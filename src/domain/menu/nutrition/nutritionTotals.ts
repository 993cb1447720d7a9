type Nutrient = 'totalCarbsG' | 'proteinG' | 'totalFatG' | 'dietaryFiberG';

/** Grams in one portion, and how many portions are in the dish. */
export type PortionedIngredient = { [Key in Nutrient]?: number | null } & { quantity: number };

/** Nothing when none of the ingredients says how much it has. */
const calculateTotal = (nutrient: Nutrient) => (ingredients: readonly PortionedIngredient[]) => {
  const amounts = ingredients.flatMap(({ [nutrient]: amount, quantity }) => (amount == null ? [] : amount * quantity));
  if (amounts.length === 0) return undefined;
  const total = amounts.reduce((sum, amount) => sum + amount);
  // Sums of tenths come out as 0.30000000000000004.
  return Math.round(total * 10) / 10;
};

export const calculateTotalCarbs = calculateTotal('totalCarbsG');
export const calculateTotalProtein = calculateTotal('proteinG');
export const calculateTotalFat = calculateTotal('totalFatG');
export const calculateTotalFiber = calculateTotal('dietaryFiberG');
