import type { PropsWithChildren } from 'react';

import { HStack } from '@/plinth/stacks';
import { theme, useResponsive } from '@/plinth/theme';

/** A grid of tiles. */
export function MenuDietaryPreferencesButtonsContainer({ children }: PropsWithChildren) {
  const { match } = useResponsive();
  return (
    <HStack itemsPerRow={match([2, 3])} gap={theme.spacing[3]}>
      {children}
    </HStack>
  );
}
