import { type RefObject, useState } from 'react';

import { usePressableState } from '../theme/usePressableState';

/** The focus has to be reported by the input's own events: phones have no others. */
export function useHoverAndFocusState(inputRef: RefObject<unknown>) {
  const { isHovered } = usePressableState(inputRef);
  const [isFocused, setIsFocused] = useState(false);
  return { isHovered, isFocused, setIsFocused };
}
