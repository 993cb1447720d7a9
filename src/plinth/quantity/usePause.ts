import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/** Runs the newest `action` once `delay` ms have passed without another `change`; without a delay, never. */
export function usePause(delay: number | undefined, change: unknown, action: () => void): void {
  const run = useEffectEvent(action);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each change starts the pause anew
  useEffect(() => {
    if (delay === undefined) return;
    const timer = setTimeout(() => run(), delay);
    return () => clearTimeout(timer);
  }, [delay, change]);
}

/** The same for what a guest is choosing. Leaving the app ends the pause: it may be closed, or the page loaded anew. */
export function useChoicePause(delay: number | undefined, change: unknown, action: () => void): void {
  usePause(delay, change, action);

  const leave = useEffectEvent(() => {
    if (delay !== undefined) action();
  });
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (next) => {
      if (next === 'background') leave();
    });
    return () => subscription.remove();
  }, []);
}
