import { type RefObject, useEffect } from 'react';
import type { HostInstance } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

/** A browser ends the drag of a mouse with a click on the button where it began. */
export function useClickGuard(view: RefObject<HostInstance | null>, isDragged: SharedValue<boolean>): void {
  useEffect(() => {
    const element: unknown = view.current;
    if (!(element instanceof Element)) return;
    const guard = (event: Event) => {
      // Clicks by the keyboard have no detail.
      const isByPointer = event instanceof UIEvent && event.detail > 0;
      if (isByPointer && isDragged.get()) event.stopPropagation();
    };
    element.addEventListener('click', guard, true);
    return () => element.removeEventListener('click', guard, true);
  }, [view, isDragged]);
}
