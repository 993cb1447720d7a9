import { useCallback } from 'react';

import { HeaderRight, type HeaderRightProps } from './HeaderRight';

/** Gives what a screen sets as the `headerRight` of its options. */
export function useHeaderRight({ items }: Pick<HeaderRightProps, 'items'>) {
  // By hand, because the compiler leaves alone a hook that calls no other hook: screens set it whenever it changes.
  return useCallback(() => <HeaderRight items={items} />, [items]);
}
