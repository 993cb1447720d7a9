import { Text } from 'react-native';

/** A page without any of our code. `npm run bench` compares the app with it. */
export default function BarePage() {
  return <Text>Hello</Text>;
}
