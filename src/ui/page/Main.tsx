import { View, type ViewProps } from 'react-native';

/** What a page is about: screen readers jump here, past the bars around it. */
export function Main(props: ViewProps) {
  return <View role="main" {...props} />;
}
