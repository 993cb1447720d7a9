import { useEffect, useEffectEvent } from 'react';

/** Calls the handler once, after the first display, whatever it gives back. */
export function useOnMount(onMount?: () => void): void {
  const report = useEffectEvent(() => {
    onMount?.();
  });
  useEffect(() => report(), []);
}
