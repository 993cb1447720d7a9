import type { PropsWithChildren } from 'react';

import { DisplayText } from '@/plinth/text';

export function MenuDietaryPreferencesHeading({ children }: PropsWithChildren) {
  return (
    <DisplayText role="heading" aria-level={2} sizeMatch={['32']}>
      {children}
    </DisplayText>
  );
}
