import type { ViewStyle } from 'react-native';

import { keepStyle } from './keepStyle';

/** What a thumb needs, whatever size is drawn. */
const TOUCH_SIZE = 44;

/**
 * Lets a low control take touches all around itself without moving its neighbours. `hitSlop` would do the same, but a
 * browser does not know it.
 */
export function getTouchReach(drawnHeight: number, hasWidth = false): ViewStyle {
  return keepStyle(`touch reach ${drawnHeight} ${hasWidth}`, () => {
    const reach = Math.max(0, (TOUCH_SIZE - drawnHeight) / 2);
    // A width that is set counts for the whole control: reaching out sideways would make the drawn part narrower.
    return hasWidth ? { paddingVertical: reach, marginVertical: -reach } : { padding: reach, margin: -reach };
  });
}
