import { View } from 'react-native';

/** Keeps a switch that many px away from its neighbour. */
export function Spacer({ space }: { space: number }) {
  return <View style={{ width: space }} />;
}
