import { useMemo } from 'react';

import type { A11ySelector } from './A11Y_SELECTORS';
import { type A11ySelectorPosition, type A11ySelectorResult, getA11ySelector } from './getA11ySelector';

/** Marks a view; the same selector, group and index keep the same record between renders. */
export function useA11ySelector(selector: A11ySelector, position: A11ySelectorPosition = {}): A11ySelectorResult {
  const { group, index } = position;
  // By hand, because the compiler leaves alone a hook that calls no other hook.
  return useMemo(() => getA11ySelector(selector, { group, index }), [selector, group, index]);
}
