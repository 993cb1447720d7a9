import { useSegments } from 'expo-router';
import { ctx } from 'expo-router/_ctx';
import { useEffect, useState } from 'react';

/**
 * Tells when the script of the screen that the address names is there: the screen would come a moment after its bars
 * otherwise. Who opens the screen deals with a failure.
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
