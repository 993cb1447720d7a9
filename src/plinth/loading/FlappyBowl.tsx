import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { Icon, type IconProps } from '../icons/Icon';
import { useReduceMotionStatus } from '../motion/useReduceMotionStatus';

const frames = ['IconFlappyBowl1', 'IconFlappyBowl2', 'IconFlappyBowl3'] as const;
const FLIGHT_TIME = 5000;

type FlappyBowlProps = Omit<IconProps, 'name'> & {
  /** How long each picture is shown, in ms. */
  flappingSpeed?: number;
};

/** A bowl that flaps its wings for a while, whenever its screen gets the focus. */
export function FlappyBowl({ width = 160, height = 100, flappingSpeed = 300, ...props }: FlappyBowlProps) {
  const [flaps, setFlaps] = useState(0);
  const isMoving = useReduceMotionStatus() === 'disabled';

  useFocusEffect(
    // `useFocusEffect` runs again whenever it gets another function.
    useCallback(() => {
      if (!isMoving) return;
      const flapping = setInterval(() => setFlaps((count) => count + 1), flappingSpeed);
      const landing = setTimeout(() => clearInterval(flapping), FLIGHT_TIME);
      return () => {
        clearInterval(flapping);
        clearTimeout(landing);
      };
    }, [isMoving, flappingSpeed]),
  );

  return <Icon name={frames[flaps % frames.length] ?? frames[0]} width={width} height={height} {...props} />;
}
