import { Text } from 'react-native';

/** A blank between two parts of one line: JSX swallows those at the end of a line. */
export function TextSpace() {
  return <Text> </Text>;
}
