import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { RailItemsRef } from './useRailItemsRef';

export type HorizontalScrollRailItemProps = {
  index: number;
  railItemsRef: RailItemsRef;
  onLayout?: () => void;
  children?: ReactNode;
};

export function HorizontalScrollRailItem({ index, railItemsRef, onLayout, children }: HorizontalScrollRailItemProps) {
  return (
    <View
      ref={(item) => {
        if (!item) return;
        const items = railItemsRef.current;
        items.set(index, item);
        return () => {
          items.delete(index);
        };
      }}
      onLayout={onLayout}
    >
      {children}
    </View>
  );
}
