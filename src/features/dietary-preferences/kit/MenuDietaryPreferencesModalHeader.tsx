import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

export function MenuDietaryPreferencesModalHeader({ children }: PropsWithChildren) {
  return <View style={{ alignItems: 'flex-end' }}>{children}</View>;
}
