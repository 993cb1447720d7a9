import { useRef, useState } from 'react';
import type { HostInstance } from 'react-native';

import { measureElementInWindow } from '@/device/measuring/measureElement';

/** Finds the place of a chip's stepper: measure before each opening, because the list may have moved. */
export function useActiveIngredientFloatingStepper() {
  const triggerRef = useRef<HostInstance>(null);
  const [triggerCoordinates, setTriggerCoordinates] = useState({ x: 0, y: 0 });

  const updateStepperTriggerCoordinates = () => {
    const trigger = measureElementInWindow(triggerRef);
    if (trigger) setTriggerCoordinates({ x: trigger.x + trigger.width / 2, y: trigger.y + trigger.height });
  };

  return { triggerRef, triggerCoordinates, updateStepperTriggerCoordinates };
}
