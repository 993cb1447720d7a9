import { Platform } from 'react-native';

/** Properties that only a browser knows: the phone's views get none of them. */
export function webOnlyProps(props: object): object {
  return Platform.OS === 'web' ? props : {};
}
