import type { PropsWithChildren } from 'react';

import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

export function MenuDietaryPreferencesNotices({ children }: PropsWithChildren) {
  return (
    <BodyText sizeMatch={['14']} style={{ color: theme.colors.CHARCOAL }}>
      {children}
    </BodyText>
  );
}
