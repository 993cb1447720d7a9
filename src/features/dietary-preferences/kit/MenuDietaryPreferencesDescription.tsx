import type { PropsWithChildren } from 'react';

import { BodyText } from '@/plinth/text';

export function MenuDietaryPreferencesDescription({ children }: PropsWithChildren) {
  return <BodyText sizeMatch={['16']}>{children}</BodyText>;
}
