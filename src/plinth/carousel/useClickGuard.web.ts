import { type RefObject, useEffect } from 'react';
import type { HostInstance } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

/** Stops the click with which a browser ends a mouse's drag, on the button where the drag began. */
export function useClickGuard(view: RefObject<HostInstance | null>, isDragged: SharedValue<boolean>): void {
  useEffect(() => {
    const element: unknown = view.current;
    if (!(element instanceof Element)) return;
    const guard = (event: Event) => {
      // Clicks by the keyboard have a detail of 0.
      const isByPointer = event instanceof UIEvent && event.detail > 0;
      if (isByPointer && isDragged.get()) event.stopPropagation();
    };
    element.addEventListener('click', guard, true);
    return () => element.removeEventListener('click', guard, true);
  }, [view, isDragged]);
}
