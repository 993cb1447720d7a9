import { Dimensions } from 'react-native';

import { BREAKPOINTS } from './breakpoints';

/** Where in `BREAKPOINTS` a length falls: the window's width, unless another is given. */
export function getBreakpointPosition(length = Dimensions.get('window').width): number {
  return Math.max(
    0,
    BREAKPOINTS.findLastIndex(({ MIN }) => length >= MIN),
  );
}
