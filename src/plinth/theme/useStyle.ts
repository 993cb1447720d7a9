import { type DependencyList, useMemo } from 'react';

/** Keeps one and the same style object until a value that it was made from changes; without a list it is made anew. */
export function useStyle<Style>(makeStyle: () => Style, dependencies?: DependencyList): Style {
  'use no memo'; // The compiler can't see what the caller's function reads: the caller's list says it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list is the caller's
  return useMemo(makeStyle, dependencies ?? [{}]);
}
