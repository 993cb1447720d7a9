import type { ReactNode } from 'react';
import { Pressable } from 'react-native';

import { type NoticeBannerPalette, useNoticeBannersStackContext } from '@/plinth/notices';
import { useResponsive } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';
import { getTouchReach } from '@/plinth/theme/pressables';
import { WithTooltip, type WithTooltipProps } from '@/plinth/tooltips';

type TooltipWithBannerProps = Pick<WithTooltipProps, 'offsetX' | 'offsetY'> & {
  /** The hint. */
  label: string;
  disableTooltip?: boolean;
  /** Of the banner. */
  palette?: NoticeBannerPalette;
  children: ReactNode;
};

/** Of the smallest child, in px. */
const ICON_SIZE = 20;

/** Explains its child: beside it, or on a phone, which has no room for that, in a banner. */
export function TooltipWithBanner({
  label,
  disableTooltip = false,
  offsetX,
  offsetY,
  palette = 'neutral',
  children,
}: TooltipWithBannerProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const { push } = useNoticeBannersStackContext();
  if (disableTooltip) return children;
  if (isXS) {
    return (
      <Pressable
        role="button"
        aria-label={label}
        onPress={() => push({ text: label, palette })}
        style={[focusRing, getTouchReach(ICON_SIZE)]}
      >
        {children}
      </Pressable>
    );
  }
  return (
    <WithTooltip
      text={label}
      placement="top"
      triggerMode="hover"
      offsetX={offsetX}
      offsetY={offsetY}
      toggleAccessibilityLabel={label}
    >
      {children}
    </WithTooltip>
  );
}
