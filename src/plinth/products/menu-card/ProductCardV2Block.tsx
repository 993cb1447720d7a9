import { Children } from 'react';
import { View, type ViewProps } from 'react-native';

/** A part of the card that is not there, with all its distances, while it has nothing to show. */
export function ProductCardV2Block({ children, ...props }: ViewProps) {
  const isEmpty = Children.toArray(children).length === 0;
  return isEmpty ? null : <View {...props}>{children}</View>;
}
