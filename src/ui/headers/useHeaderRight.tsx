import { useCallback } from 'react';

import { useResponsive } from '@/plinth/theme';

import { HeaderButton, type HeaderItem, HeaderItems, HeaderRow } from './HeaderItems';

/** Gives the value for a screen's `headerRight` option. */
export function useHeaderRight({ items }: Pick<HeaderRightProps, 'items'>) {
  // Without `useCallback`, screens would set the option at each render: the compiler skips hooks without other hooks.
  return useCallback(() => <HeaderRight items={items} />, [items]);
}

export type HeaderRightProps = {
  /** The buttons. The first one is furthest to the right. */
  items?: readonly HeaderItem[];
  /** A close button at the end of the row on phones. Wider screens are closed in other ways. */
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
      {/* The order is reversed here and not by the style, so that keyboards and screen readers follow it. */}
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
