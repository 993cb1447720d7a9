import { useRef, useState } from 'react';
import { Dimensions, type HostInstance } from 'react-native';

import { measureElementInWindow } from '@/device/measuring/measureElement';

/** The stepper with its arrow, in px. */
const STEPPER_HEIGHT = 54;

/** Finds the place of a chip's stepper: measure before each opening, because the list may have moved. */
export function useActiveIngredientFloatingStepper() {
  const triggerRef = useRef<HostInstance>(null);
  const [triggerCoordinates, setTriggerCoordinates] = useState({ x: 0, y: 0, isAbove: false });

  const updateStepperTriggerCoordinates = () => {
    const trigger = measureElementInWindow(triggerRef);
    if (!trigger) return;
    const end = trigger.y + trigger.height;
    const isAbove = end + STEPPER_HEIGHT > Dimensions.get('window').height;
    setTriggerCoordinates({ x: trigger.x + trigger.width / 2, y: isAbove ? trigger.y : end, isAbove });
  };

  return { triggerRef, triggerCoordinates, updateStepperTriggerCoordinates };
}
