import { Text } from 'react-native';

/** A blank between two parts of a line, since JSX removes blanks at the end of a line. */
export function TextSpace() {
  return <Text> </Text>;
}
