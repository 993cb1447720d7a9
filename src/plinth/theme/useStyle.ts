import { type DependencyList, useMemo } from 'react';

/** Keeps the same style object until a dependency changes. Without a list, it is made again at each render. */
export function useStyle<Style>(makeStyle: () => Style, dependencies?: DependencyList): Style {
  'use no memo'; // The compiler can't see what the caller's function reads: the caller's list says it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list is the caller's
  return useMemo(makeStyle, dependencies ?? [{}]);
}
