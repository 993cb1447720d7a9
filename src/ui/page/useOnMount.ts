import { useEffect, useEffectEvent } from 'react';

/** Calls the handler once, after the first render. The handler may return anything. */
export function useOnMount(onMount?: () => void): void {
  const report = useEffectEvent(() => {
    onMount?.();
  });
  useEffect(() => report(), []);
}
