import type { ReactNode } from 'react';
import { Text } from 'react-native';

interface MenuHeaderDetailsTextItemProps {
  /** Sets it off from the item before it. */
  withSeparator?: boolean;
  children: ReactNode;
}

export function MenuHeaderDetailsTextItem({ withSeparator = false, children }: MenuHeaderDetailsTextItemProps) {
  return (
    <Text>
      {withSeparator && ' · '}
      {children}
    </Text>
  );
}
