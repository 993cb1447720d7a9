/** The brand's calories for a dish, which replace those of the recipe. It may give only one of the two values. */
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

/** Reads the overrides, by the slug of the base product. Editors type them by hand, so invalid ones are left out. */
export function getCaloriesOverrides(entries: unknown): Record<string, CaloriesOverride> {
  const overrides = Object.entries(Object(entries)).map(([slug, value]) => [slug, getOverride(value)] as const);
  return Object.fromEntries(overrides.filter(([, override]) => Object.keys(override).length > 0));
}
