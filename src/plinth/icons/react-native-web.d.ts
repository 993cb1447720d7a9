declare module 'react-native-web' {
  import type { ReactElement } from 'react';

  /** Makes a browser's element out of a phone's properties: styles, test id, accessibility. */
  export function unstable_createElement(type: string, props: object): ReactElement;
}
