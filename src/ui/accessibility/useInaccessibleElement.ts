import type { ViewProps } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';

/** Hides a view and its content from screen readers and the keyboard. It stays visible. */
export function useInaccessibleElement(isHidden: boolean): ViewProps {
  return isHidden ? { 'aria-hidden': true, ...webOnlyProps({ inert: true }) } : {};
}
