import { useSegments } from 'expo-router';
import { ctx } from 'expo-router/_ctx';
import { useEffect, useState } from 'react';

import { settleWithin } from '@/services/outside/requests';

const PATIENCE_MS = 2_000;

/**
 * Whether the script of the first screen has loaded, or takes too long. Without waiting for it, the screen would appear
 * a moment after its bars.
 */
export function useFirstScreenScript(): boolean {
  const [isLoaded, setIsLoaded] = useState(false);
  const [path] = useState(useSegments().join('/'));

  useEffect(() => {
    const file = [`./${path}/index.tsx`, `./${path}.tsx`].find((name) => ctx.keys().includes(name));
    settleWithin(PATIENCE_MS, Promise.resolve(file && ctx(file))).then(() => setIsLoaded(true));
  }, [path]);

  return isLoaded;
}
