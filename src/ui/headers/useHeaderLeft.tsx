import { useCallback } from 'react';

import { type HeaderItem, HeaderItems, HeaderRow } from './HeaderItems';

/** Gives the value for a screen's `headerLeft` option. */
export function useHeaderLeft({ items }: Pick<HeaderLeftProps, 'items'>) {
  // Without `useCallback`, screens would set the option at each render: the compiler skips hooks without other hooks.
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
