/*
 * Sets the dish's description with a small margin below, added to the gap between the container's
 * parts.
 */
import type { ReactNode } from 'react';

import { BodyText } from '../../text/BodyText';
import { SIZES } from '../../theme/sizes';

export function ProductCardV2Description({ children }: { children: ReactNode }) {
  return (
    <BodyText sizeMatch={['16']} style={{ marginBottom: SIZES[1] }}>
      {children}
    </BodyText>
  );
}
