import { useCallback } from 'react';

import { HeaderLeft, type HeaderLeftProps } from './HeaderLeft';

/** Gives what a screen sets as the `headerLeft` of its options. */
export function useHeaderLeft({ items }: Pick<HeaderLeftProps, 'items'>) {
  // By hand, because the compiler leaves alone a hook that calls no other hook: screens set it whenever it changes.
  return useCallback(() => <HeaderLeft items={items} />, [items]);
}
