import { useSegments } from 'expo-router';
import { ctx } from 'expo-router/_ctx';
import { useEffect, useState } from 'react';

/**
 * Whether the script of the first screen has loaded. Without waiting for it, the screen would appear a moment after its
 * bars. The router handles a failure when it opens the screen.
 */
export function useFirstScreenScript(): boolean {
  const [isLoaded, setIsLoaded] = useState(false);
  const [path] = useState(useSegments().join('/'));

  useEffect(() => {
    const settle = () => setIsLoaded(true);
    const file = [`./${path}/index.tsx`, `./${path}.tsx`].find((name) => ctx.keys().includes(name));
    Promise.resolve(file && ctx(file)).then(settle, settle);
  }, [path]);

  return isLoaded;
}
