import type { ViewProps } from 'react-native';

/** A stack is a list, unless its caller makes it something else, such as a group of radio buttons. */
export function getListRoles({ role, accessibilityRole }: ViewProps): { list?: 'list'; item?: 'listitem' } {
  return role || accessibilityRole ? {} : { list: 'list', item: 'listitem' };
}
