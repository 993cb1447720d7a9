import { View } from 'react-native';

/** A horizontal space in px, between a switch and its neighbour. */
export function Spacer({ space }: { space: number }) {
  return <View style={{ width: space }} />;
}
