import { useEffect, useEffectEvent } from 'react';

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
