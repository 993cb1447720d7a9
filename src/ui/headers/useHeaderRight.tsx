import { useCallback } from 'react';

import { useResponsive } from '@/plinth/theme';

import { HeaderButton, type HeaderItem, HeaderItems, HeaderRow } from './HeaderItems';

/** Gives what a screen sets as the `headerRight` of its options. */
export function useHeaderRight({ items }: Pick<HeaderRightProps, 'items'>) {
  // By hand, because the compiler leaves alone a hook that calls no other hook: screens set it whenever it changes.
  return useCallback(() => <HeaderRight items={items} />, [items]);
}

export type HeaderRightProps = {
  /** The first stands furthest to the right. */
  items?: readonly HeaderItem[];
  /** Ends the row on phones. Wider screens are closed in other ways. */
  close?: { onPress: () => void; accessibilityLabel: string; accessibilityHint?: string; testID?: string };
  tintColor?: string;
  testID?: string;
};

export function HeaderRight({ items = [], close, tintColor, testID }: HeaderRightProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const closeButton = isXS ? close : undefined;
  if (!closeButton && items.length === 0) return null;

  return (
    <HeaderRow testID={testID}>
      {/* Turned round here, not by the style, so that a keyboard and a screen reader follow what is seen. */}
      <HeaderItems items={[...items].reverse()} tintColor={tintColor} />
      {closeButton && (
        <HeaderButton
          name="IconClose"
          color={tintColor}
          {...(testID && { testID: `${testID}.close` })}
          {...closeButton}
        />
      )}
    </HeaderRow>
  );
}
