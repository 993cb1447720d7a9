import { useResponsive } from '@/plinth/theme';

import { HeaderButton } from './HeaderButton';
import type { HeaderItem } from './HeaderItem';
import { HeaderItems } from './HeaderItems';
import { HeaderRow } from './HeaderRow';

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
      <HeaderItems items={items.toReversed()} tintColor={tintColor} />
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
