declare module 'react-native-web' {
  import type { ReactElement } from 'react';

  /** Makes a browser's element from React Native's props, such as styles, test id and accessibility. */
  export function unstable_createElement(type: string, props: object): ReactElement;
}
