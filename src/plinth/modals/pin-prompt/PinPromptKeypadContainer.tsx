/*
 * Lays out the keys it is given in rows of three, so the order of the children decides each key's
 * place.
 */
import type { PropsWithChildren } from 'react';

import { HStack } from '../../stacks/HStack';
import { SIZES } from '../../theme/sizes';

const padding = { padding: SIZES[2] };

/** Three keys in a row. */
export function PinPromptKeypadContainer({ children }: PropsWithChildren) {
  return (
    <HStack itemsPerRow={3} gap={6} style={padding}>
      {children}
    </HStack>
  );
}
