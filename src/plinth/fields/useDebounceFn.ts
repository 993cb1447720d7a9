import { useEffect, useLayoutEffect, useRef } from 'react';

/** Gives a function that calls the newest `run` with the latest arguments, `wait` ms after its own last call. */
export function useDebounceFn<Arguments extends unknown[]>(run: (...args: Arguments) => void, wait = 300) {
  const newestRun = useRef(run);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useLayoutEffect(() => {
    newestRun.current = run;
  });
  useEffect(() => () => clearTimeout(timer.current), []);

  return (...args: Arguments) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => newestRun.current(...args), wait);
  };
}
