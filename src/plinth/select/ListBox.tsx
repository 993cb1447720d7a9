/*
 * Gives a view the role of a list; props come last, so a caller can replace the role.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';

export function ListBox(props: ComponentProps<typeof View>) {
  return <View role="list" {...props} />;
}
