/** What the brand says of a dish's calories in place of the recipe. It may say only one of the two. */
export interface CaloriesOverride {
  caloriesOverride?: number;
  caloriesOverrideText?: string;
}

function getOverride(value: unknown): CaloriesOverride {
  const { caloriesOverride, caloriesOverrideText } = Object(value);
  return {
    ...(Number.isFinite(caloriesOverride) && { caloriesOverride }),
    ...(typeof caloriesOverrideText === 'string' && { caloriesOverrideText }),
  };
}

/** The overrides by the slug of the base product. Editors type them by hand: what doesn't read as one is left out. */
export function getCaloriesOverrides(entries: unknown): Record<string, CaloriesOverride> {
  const overrides = Object.entries(Object(entries)).map(([slug, value]) => [slug, getOverride(value)] as const);
  return Object.fromEntries(overrides.filter(([, override]) => Object.keys(override).length > 0));
}
