import { Text } from 'react-native';

/** What this stack costs before it shows anything of ours: the yardstick of `npm run bench`. */
export default function BarePage() {
  return <Text>Hello</Text>;
}
