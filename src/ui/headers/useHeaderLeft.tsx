import { useCallback } from 'react';

import { type HeaderItem, HeaderItems, HeaderRow } from './HeaderItems';

/** Gives what a screen sets as the `headerLeft` of its options. */
export function useHeaderLeft({ items }: Pick<HeaderLeftProps, 'items'>) {
  // By hand, because the compiler leaves alone a hook that calls no other hook: screens set it whenever it changes.
  return useCallback(() => <HeaderLeft items={items} />, [items]);
}

type HeaderLeftProps = { items?: readonly HeaderItem[]; tintColor?: string; testID?: string };

export function HeaderLeft({ items = [], tintColor, testID }: HeaderLeftProps) {
  if (items.length === 0) return null;
  return (
    <HeaderRow testID={testID}>
      <HeaderItems items={items} tintColor={tintColor} />
    </HeaderRow>
  );
}
