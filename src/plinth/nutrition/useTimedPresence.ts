import { type DerivedValue, useDerivedValue, withDelay, withTiming } from 'react-native-reanimated';

/** In ms. */
export type Pace = { delay: number; duration: number };

/** Goes to 1 when something comes and to 0 when it leaves, either at its own pace. */
export function useTimedPresence(isPresent: boolean, entry: Pace, exit: Pace): DerivedValue<number> {
  return useDerivedValue<number>(() => {
    const { delay, duration } = isPresent ? entry : exit;
    return withDelay(delay, withTiming(isPresent ? 1 : 0, { duration }));
  });
}
