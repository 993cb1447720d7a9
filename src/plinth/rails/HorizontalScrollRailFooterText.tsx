import type { ReactNode } from 'react';

import { BodyText } from '../text/BodyText';
import { OPACITY } from '../theme/opacity';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';

export function HorizontalScrollRailFooterText({ children }: { children: ReactNode }) {
  const paddingTop = useResponsive().match([SIZES[2], SIZES[4]]);
  return (
    <BodyText size={4} style={{ color: OPACITY.DARK_KALE.DARKER, paddingTop }}>
      {children}
    </BodyText>
  );
}
