/**
 * Cuts pieces from a text by offset and length, in the order given.
 */
export type SubstringPosition = { offset: number; length: number };

export function getSubstringsByPositions(text: string, positions: readonly SubstringPosition[]): string[] {
  return positions.map(({ offset, length }) => text.slice(offset, offset + length));
}
