import { useEffect, useState } from 'react';

/**
 * The present time, renewed each time `isRunning` becomes true, and then at each interval (in ms) if there is one. Texts
 * need it as an input, because React keeps what it has computed until an input changes.
 */
export function useNow(isRunning: boolean, interval?: number): number {
  const [now, setNow] = useState(() => Date.now());
  useEffect(() => {
    if (!isRunning) return;
    const renew = () => setNow(Date.now());
    renew();
    if (!interval) return;
    const timer = setInterval(renew, interval);
    return () => clearInterval(timer);
  }, [isRunning, interval]);
  return now;
}
