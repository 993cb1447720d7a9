import { useState } from 'react';
import type { PointerEvent } from 'react-native';

/** Whether a pointer rests on a view that has these properties. A finger only passes. */
export function useHovered() {
  const [isHovered, setIsHovered] = useState(false);
  const follow = (isOver: boolean) => (event: PointerEvent) => {
    if (event.nativeEvent.pointerType !== 'touch') setIsHovered(isOver);
  };
  return { isHovered, hoverProps: { onPointerEnter: follow(true), onPointerLeave: follow(false) } };
}
