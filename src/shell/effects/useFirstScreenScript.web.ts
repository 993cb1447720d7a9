import { useSegments } from 'expo-router';
import { ctx } from 'expo-router/_ctx';
import { useEffect, useState } from 'react';

/**
 * Loads the script of the screen that the address names while the app is still starting, and tells when that is done:
 * the screen would come a moment after its bars otherwise. Who opens the screen deals with a failure.
 */
export function useFirstScreenScript(): boolean {
  const [isLoaded, setIsLoaded] = useState(false);
  const [file] = useState(`./${useSegments().join('/')}/index.tsx`);

  useEffect(() => {
    const settle = () => setIsLoaded(true);
    Promise.resolve(ctx.keys().includes(file) && ctx(file)).then(settle, settle);
  }, [file]);

  return isLoaded;
}
