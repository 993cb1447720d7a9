/** The changes to a dish, by the ids of their ingredients. */
export interface Modifications {
  additions?: readonly { ingredientId?: string | null }[] | null;
  removals?: readonly { ingredientId?: string | null }[] | null;
  substitutions?: readonly unknown[] | null;
}

export function isTelemetryProductCustomized(modifications?: Modifications | null): boolean {
  const { additions, removals, substitutions } = modifications ?? {};
  return [additions, removals, substitutions].some((changes) => changes && changes.length > 0);
}
