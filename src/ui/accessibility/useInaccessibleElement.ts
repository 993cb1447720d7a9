import type { ViewProps } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';

/** Keeps screen readers and the keyboard out of a view and all that it holds. It stays drawn. */
export function useInaccessibleElement(isHidden: boolean): ViewProps {
  return isHidden ? { 'aria-hidden': true, ...webOnlyProps({ inert: true }) } : {};
}
