/** House number and street in one line, and whether one of them is missing. */
export function describeStreet(number?: string, name?: string): { street: string; isStreetIncomplete: boolean } {
  const parts = [number, name].filter(Boolean);
  return { street: parts.join(' '), isStreetIncomplete: parts.length < 2 };
}
