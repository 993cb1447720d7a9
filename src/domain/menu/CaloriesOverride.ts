/** What the brand says of a dish's calories in place of the recipe. It may say only one of the two. */
export interface CaloriesOverride {
  caloriesOverride?: number;
  caloriesOverrideText?: string;
}
